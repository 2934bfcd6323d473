/*
 * Registers the review page as a screen of the host. The root puts the host's props and, inside
 * them, the host's records around `ReviewDetail`, so the page can read both through hooks.
 */
import { useEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import type { ReviewDetailProps } from './hooks/useReviewDetailData';
import ReviewDetail from './ReviewDetail';

export const moduleName = ModuleName.reviewDetail;
export const bundleName = BundleName.reviewDetail;

function ReviewDetailRoot(props: ReviewDetailProps) {
  const { rnAppId } = props;
  useEffect(() => {
    // Runs after mounting and again if `rnAppId` changes, because the id tells the host which
    // instance the setting is for.
    BridgeManager.setNativeProps({ rnAppId, moduleName, props: { hideNavigationBar: true } });
  }, [rnAppId]);
  return (
    <NativePropsProvider nativeProps={props}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
        <ReviewDetail {...props} />
      </NativeModelProvider>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, ReviewDetailRoot);
