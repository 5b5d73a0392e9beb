import { StyleSheet, View } from 'react-native';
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

/** The running app: what the store says is open, drawn. */
export function ApplicationRunner({ buildOrders }: { buildOrders: BuildOrders }) {
  return (
    <View style={runnerStyles.flame}>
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
    </View>
  );
}

const runnerStyles = StyleSheet.create({
  flame: { width: '100%', height: '100%', backgroundColor: '#eef0f3' },
});
