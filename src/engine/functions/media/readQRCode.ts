/*
 * Differs from readBarCode only in the name it passes on.
 */
import { buildCodeReader } from './buildCodeReader';

export const readQRCode = buildCodeReader('onQRCodeRead');
