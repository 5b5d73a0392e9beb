import { PreviewerPageSplash } from './previewer/PreviewerPageSplash';

/** Stands under the native launch splash until the first page is ready. */
export const ClientAppSplashScreen = ({ isSlow = false }: { isSlow?: boolean }) => (
  <PreviewerPageSplash
    message={isSlow ? 'Esto está tardando más de lo normal.\nRevisa tu conexión a internet.' : 'Loading'}
  />
);
