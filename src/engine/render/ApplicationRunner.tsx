import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import type { BuildOrders } from '../core/model';
import {
  selectApplicationAdMobInterstitialAdsContext,
  selectApplicationAlertContext,
  selectApplicationBottomMenuContext,
  selectApplicationCameraContext,
  selectApplicationConfirmAlertContext,
  selectApplicationImageViewer,
  selectApplicationInputDialogContext,
  selectApplicationIsLoadingPageContext,
  selectApplicationRouteStack,
  selectApplicationSideMenuContext,
} from '../core/store/selectors';
import { AppRenderer } from './AppRenderer';
import { useMessages } from './overlays/messageQueue';
import { CoverableView } from './page/CoverableView';

/** The running app: what the store says is open, drawn. */
export function ApplicationRunner({ buildOrders }: { buildOrders: BuildOrders }) {
  const { alerts } = useMessages();
  return (
    <CoverableView isCovered={alerts.length > 0} style={runnerStyles.flame}>
      <AppRenderer
        buildOrders={buildOrders}
        routeStack={useSelector(selectApplicationRouteStack)}
        sideMenuContext={useSelector(selectApplicationSideMenuContext)}
        bottomMenuContext={useSelector(selectApplicationBottomMenuContext)}
        cameraContext={useSelector(selectApplicationCameraContext)}
        inputDialogContext={useSelector(selectApplicationInputDialogContext)}
        alertContext={useSelector(selectApplicationAlertContext)}
        confirmAlertContext={useSelector(selectApplicationConfirmAlertContext)}
        loadingPageContext={useSelector(selectApplicationIsLoadingPageContext)}
        adMobInterstitialAdsContext={useSelector(selectApplicationAdMobInterstitialAdsContext)}
        imageViewerContext={useSelector(selectApplicationImageViewer)}
      />
    </CoverableView>
  );
}

const runnerStyles = StyleSheet.create({
  flame: { width: '100%', height: '100%', backgroundColor: '#eef0f3' },
});
