import { memo } from 'react';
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
import { shallowCompare } from '../core/values';
import { AppRenderer } from './AppRenderer';

interface Props {
  buildOrders: BuildOrders;
}

/** The running app: what the store says is open, drawn. */
export const ApplicationRunner = memo(function ApplicationRunner({ buildOrders }: Props) {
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
}, differsOnlyInsidePages);

function differsOnlyInsidePages({ buildOrders: before }: Props, { buildOrders: after }: Props) {
  return shallowCompare({ ...before, pages: undefined })({ ...after, pages: undefined });
}

const runnerStyles = StyleSheet.create({
  flame: { width: '100%', height: '100%', backgroundColor: '#eef0f3' },
});
