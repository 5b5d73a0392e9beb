import { PreviewerPageSplash } from './previewer/PreviewerPageSplash';

/** Stands under the native launch splash until the first page is ready. */
export const ClientAppSplashScreen = () => <PreviewerPageSplash message="Loading" />;
