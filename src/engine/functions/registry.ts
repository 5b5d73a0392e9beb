import { changeMyPassword } from './account/changeMyPassword';
import { forgetPassword } from './account/forgetPassword';
import { isCurrentUserEmailVerified } from './account/isCurrentUserEmailVerified';
import { isLoggedIn } from './account/isLoggedIn';
import { buildAppLogin } from './account/login';
import { loginWithFacebook } from './account/loginWithFacebook';
import { loginWithGoogle } from './account/loginWithGoogle';
import { buildCallableLogout } from './account/logout';
import { saveClientAppTokenInPreviewer } from './account/sessionTokens';
import { buildCallableSignIn } from './account/signIn';
import { apiModule } from './api/apiModule';
import { getApiBaseInputs, setApiBaseInputs } from './api/baseInputs';
import type { FunctionDefinitions } from './contract';
import { modifyDOM } from './controls/modifyDOM';
import { setPaletteColors } from './controls/setPaletteColors';
import { triggerEvent } from './controls/triggerEvent';
import { deleteAllDataLocal } from './data/deleteAllDataLocal';
import { deleteDataDB } from './data/deleteDataDB';
import { deleteDataLocal } from './data/deleteDataLocal';
import { getDataDB } from './data/getDataDB';
import { getDataLocal } from './data/getDataLocal';
import { setDataDB } from './data/setDataDB';
import { setDataDbDirect } from './data/setDataDbDirect';
import { setDataDbLocalDirect } from './data/setDataDbLocalDirect';
import { setDataLocal } from './data/setDataLocal';
import type { Device } from './device';
import { avoidSuspension } from './device/avoidSuspension';
import { basedOnCurrentOs } from './device/basedOnCurrentOs';
import { copyClipboard } from './device/copyClipboard';
import { dismissKeyboard } from './device/dismissKeyboard';
import { getConnectionType } from './device/getConnectionType';
import { getDeviceInfo } from './device/getDeviceInfo';
import { getLocation } from './device/getLocation';
import { getScreenDimention } from './device/getScreenDimention';
import { makeCall } from './device/makeCall';
import { openCalendar } from './device/openCalendar';
import { openGeoMap } from './device/openGeoMap';
import { openPhoneSettings } from './device/openPhoneSettings';
import { openURL } from './device/openURL';
import { openWhatsApp } from './device/openWhatsApp';
import { printRemotePDF } from './device/printRemotePDF';
import { readSMSAndroid } from './device/readSMSAndroid';
import { share } from './device/share';
import { vibration } from './device/vibration';
import { confirmationAlert } from './dialogs/confirmationAlert';
import { inputDialog } from './dialogs/inputDialog';
import { interstitialAds } from './dialogs/interstitialAds';
import { sendAlert } from './dialogs/sendAlert';
import { toastNotification } from './dialogs/toastNotification';
import { togglePageLoader } from './dialogs/togglePageLoader';
import { geocoding } from './geo/geocoding';
import { geoFireGet } from './geo/geoFireGet';
import { geoFireGetAll } from './geo/geoFireGetAll';
import { geoFireListenItem } from './geo/geoFireListenItem';
import { geoFireQuery } from './geo/geoFireQuery';
import { geoFireQueryAll } from './geo/geoFireQueryAll';
import { geoFireRemove } from './geo/geoFireRemove';
import { geoFireSet } from './geo/geoFireSet';
import { geoFireSetMultiple } from './geo/geoFireSetMultiple';
import { getDistance } from './geo/getDistance';
import { isCoordinateInsidePoligon } from './geo/isCoordinateInsidePoligon';
import { arrayFromObject } from './lists/arrayFromObject';
import { collectionFilter } from './lists/collectionFilter';
import { forEach } from './lists/forEach';
import { generateSwiperContent } from './lists/generateSwiperContent';
import { iterateChildren } from './lists/iterateChildren';
import { pushCollectionDOM } from './lists/pushCollectionDOM';
import { arithmetic } from './logic/arithmetic';
import { chronometer } from './logic/chronometer';
import { concat } from './logic/concat';
import { conditional } from './logic/conditional';
import { debounce } from './logic/debounce';
import { globalFormatter } from './logic/globalFormatter';
import { isUndefined } from './logic/isUndefined';
import { jsonStringify } from './logic/jsonStringify';
import { objectKeys } from './logic/objectKeys';
import { randomNumber } from './logic/randomNumber';
import { rangeIterator } from './logic/rangeIterator';
import { regexTest, regexTest2 } from './logic/regexTest';
import { searchInObject } from './logic/searchInObject';
import { setInterval } from './logic/setInterval';
import { setTimeOut } from './logic/setTimeOut';
import { stopSetInterval } from './logic/stopSetInterval';
import { switch as switchCase } from './logic/switch';
import { uuidV1 } from './logic/uuidV1';
import { downloadFile } from './media/downloadFile';
import { readBarCode } from './media/readBarCode';
import { readQRCode } from './media/readQRCode';
import { resizeImage } from './media/resizeImage';
import { showFileBrowser } from './media/showFileBrowser';
import { takePhoto } from './media/takePhoto';
import { takeVideo } from './media/takeVideo';
import { uploadFile } from './media/uploadFile';
import { getAllUsers } from './members/getAllUsers';
import { getAppUsers } from './members/getAppUsers';
import { getDataFromOtherUser } from './members/getDataFromOtherUser';
import { getUserOtherApp } from './members/getUserOtherApp';
import { setOtherUserCustomData } from './members/setOtherUserCustomData';
import { setUserCustomData } from './members/setUserCustomData';
import { updateAuthInfo } from './members/updateAuthInfo';
import { updateDataFromOtherUser } from './members/updateDataFromOtherUser';
import { backSreen } from './navigation/backSreen';
import { openSideMenu } from './navigation/openSideMenu';
import { pushWindow } from './navigation/pushWindow';
import { replaceTopPage } from './navigation/replaceTopPage';
import { replaceWindow } from './navigation/replaceWindow';
import { setAppValue } from './navigation/setAppValue';
import { setPageValue } from './navigation/setPageValue';
import { toggleBottomMenu } from './navigation/toggleBottomMenu';
import { appProcessBuilder } from './processes/appProcess';
import { openRemote } from './push/openRemote';
import { pushNotificationRequestPermission } from './push/pushNotificationRequestPermission';
import { pushNotificationsCancelAll } from './push/pushNotificationsCancelAll';
import { sendPush } from './push/sendPush';
import { triggerAppProcess } from './push/triggerAppProcess';

/**
 * Every step that a definition can name. The names are the stored ones, odd spellings included. One that opens,
 * covers or leaves a page also has to stand in `runScope.ts`: a late run would do so to another page.
 */
export function buildFunctionDefinitions(device: Device) {
  /** For the types that run other steps: the whole registry, as soon as it stands. */
  const registry = (): FunctionDefinitions => definitions;
  const onUserLoggedInDevelopment = saveClientAppTokenInPreviewer(device.secureStore, device.firebase);

  const definitions = {
    // data
    setDataDB,
    getDataDB,
    deleteDataDB,
    setDataDbDirect,
    setDataLocal,
    setDataDbLocalDirect,
    getDataLocal,
    deleteDataLocal,
    deleteAllDataLocal,
    // lists
    pushCollectionDOM,
    generateSwiperContent,
    collectionFilter,
    forEach,
    iterateChildren,
    arrayFromObject,
    // logic
    isUndefined,
    conditional,
    switch: switchCase,
    concat,
    globalFormatter: globalFormatter(device.digests),
    arithmetic,
    jsonStringify,
    objectKeys,
    randomNumber,
    uuidV1,
    rangeIterator,
    searchInObject,
    regexTest,
    regexTest2,
    setTimeOut,
    debounce,
    setInterval,
    stopSetInterval,
    chronometer,
    // api
    apiModule: apiModule(device.secureStore),
    // processes
    appProcess: appProcessBuilder({
      getApiBaseInputs: getApiBaseInputs(device.secureStore),
      setApiBaseInputs: setApiBaseInputs(device.secureStore),
      functionDefinitions: registry,
    }),
    // navigation
    backSreen,
    pushWindow,
    replaceWindow,
    replaceTopPage,
    setPageValue,
    setAppValue,
    openSideMenu,
    toggleBottomMenu,
    // controls
    modifyDOM,
    triggerEvent,
    setPaletteColors,
    // dialogs
    togglePageLoader,
    toastNotification: toastNotification(device.showToast),
    confirmationAlert,
    inputDialog,
    interstitialAds,
    sendAlert,
    // account
    login: buildAppLogin({ onUserLoggedInDevelopment }),
    isLoggedIn,
    isCurrentUserEmailVerified,
    forgetPassword,
    changeMyPassword,
    signIn: buildCallableSignIn({ onUserLoggedInDevelopment }),
    logout: buildCallableLogout(),
    loginWithGoogle: loginWithGoogle(device),
    loginWithFacebook: loginWithFacebook(device),
    // members
    setUserCustomData,
    updateAuthInfo,
    setOtherUserCustomData,
    updateDataFromOtherUser,
    getDataFromOtherUser,
    getUserOtherApp,
    getAllUsers,
    getAppUsers,
    // push
    sendPush,
    openRemote,
    triggerAppProcess,
    pushNotificationRequestPermission: pushNotificationRequestPermission(device),
    pushNotificationsCancelAll: pushNotificationsCancelAll(device.notifications),
    // geo
    geocoding: geocoding(device.google),
    getDistance: getDistance(device.google),
    isCoordinateInsidePoligon,
    geoFireSet,
    geoFireSetMultiple,
    geoFireGet,
    geoFireGetAll,
    geoFireRemove,
    geoFireListenItem,
    geoFireQuery,
    geoFireQueryAll,
    // device
    openURL: openURL(device.links),
    makeCall: makeCall(device),
    openWhatsApp: openWhatsApp(device),
    openGeoMap: openGeoMap(device),
    openCalendar: openCalendar(device),
    openPhoneSettings: openPhoneSettings(device.links),
    printRemotePDF: printRemotePDF(device.printer),
    getDeviceInfo: getDeviceInfo(device.deviceInfo),
    getLocation: getLocation(device.location),
    basedOnCurrentOs,
    getScreenDimention: getScreenDimention(device.getWindowDimensions),
    getConnectionType: getConnectionType(device.network),
    dismissKeyboard: dismissKeyboard(device.phoneServices),
    vibration: vibration(device.phoneServices),
    copyClipboard: copyClipboard(device.clipboard),
    share: share(device.phoneServices),
    readSMSAndroid: readSMSAndroid(device.phoneServices),
    avoidSuspension: avoidSuspension(device.keepAwake),
    // media
    uploadFile: uploadFile(device.files),
    showFileBrowser: showFileBrowser(device.files),
    resizeImage: resizeImage(device.files),
    takePhoto,
    takeVideo,
    readQRCode,
    readBarCode,
    downloadFile: downloadFile(device.files),
  } satisfies FunctionDefinitions;
  return definitions;
}

/** The names of all function types with their inputs and outcomes; definitions are checked against it. */
export type FunctionDefinitionsOfEngine = ReturnType<typeof buildFunctionDefinitions>;
