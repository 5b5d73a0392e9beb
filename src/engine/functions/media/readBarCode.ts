/*
 * Passes "onBarCodeRead" to the builder that it shares with readQRCode.
 */
import { buildCodeReader } from './buildCodeReader';

export const readBarCode = buildCodeReader('onBarCodeRead');
