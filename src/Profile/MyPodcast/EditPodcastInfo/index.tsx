/*
 * Registers the page for editing a podcast's data as a screen, wrapped so that it receives theme
 * events.
 */
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import EditPodcastInfoPage from './EditPodcastInfoPage';

export const moduleName = ModuleName.editPodcastInfo;

export const componentContainer = registerScreen(moduleName, withThemeEventWrapper(EditPodcastInfoPage));
