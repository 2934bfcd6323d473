// The application to become a podcaster. The server returns the status of the application, and each status
// has its own page. The pages then set the next status themselves.

import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { useApplyPodcastData } from './hooks/useApplyPodcastData';
import { IApplyPodcastStatus, type PageProps } from './interface';
import ApplyPodcastFormPage from './pages/ApplyPodcastFormPage';
import ApplyPodcastPhoneValidatePage from './pages/ApplyPodcastPhoneValidatePage';
import ApplyPodcastQRCodePage from './pages/ApplyPodcastQRCodePage';
import ApplyPodcastResultPage from './pages/ApplyPodcastResultPage';

export const moduleName = ModuleName.applyPodcast;

/**
 * Maps the status to a page. Since each status has a different component, a change of status
 * unmounts the old page together with its local state; what must survive is kept in `state`.
 */
function PageOfStatus({ page, state }: { page: PageProps; state: ReturnType<typeof useApplyPodcastData> }) {
  switch (state.applyStatus) {
    case IApplyPodcastStatus.Reviewing:
      return <ApplyPodcastResultPage {...page} applyData={state.applyData} />;
    case IApplyPodcastStatus.FillUpProfile:
      // Gets the record that was sent last or loaded, so a viewer who returns from a later page
      // finds the form filled in.
      return (
        <ApplyPodcastFormPage
          {...page}
          initialData={state.applyData}
          alreadyValidate={state.alreadyValidate}
          onApplyDataChange={state.onApplyDataChange}
        />
      );
    case IApplyPodcastStatus.PhoneValidate:
      return (
        <ApplyPodcastPhoneValidatePage
          {...page}
          didAppear={state.didAppear}
          onValidate={state.handlePhoneValidateSuccess}
        />
      );
    // Covers `NoPromission` and also a status that is not known here.
    default:
      return <ApplyPodcastQRCodePage {...page} />;
  }
}

/**
 * Created once, outside the screen component. A wrapper made during rendering would be a new
 * component type each time, and React would remount the page and lose what has been typed.
 */
const Page = withEmptyViewWrapper(PageOfStatus);

function ApplyPodcastScreen(props: HostProps & { status?: string | number }) {
  const rnAppId = readId(props.rnAppId);
  const { statusBarHeight, navigationBarHeight, insetBottom } = useNativeChangedEvent(props).dimensionInfo;
  const state = useApplyPodcastData(rnAppId, props.status);
  useMountEvent(rnAppId, moduleName);
  // The content starts behind both bars of the host, so their heights add up: 44 and 44 give 88.
  const insetTop = statusBarHeight + navigationBarHeight;
  return (
    <Page
      page={{ rnAppId, insetTop, insetBottom, onChangeStatus: state.onChangeStatus }}
      state={state}
      emptyViewLoadingStatus={state.loadStatus}
      emptyViewFetch={state.fetchApplyPodcastData}
      emptyViewRetry={state.fetchApplyPodcastData}
    />
  );
}

/**
 * Registered under the same name that the data hook compares with the `ViewDidAppear` event. With
 * different names `didAppear` would stay false and the phone field would not get the focus.
 */
export const ComponentContainer = registerScreen(moduleName, ApplyPodcastScreen);
