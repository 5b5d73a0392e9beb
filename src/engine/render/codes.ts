import type { CodeRead } from '../core/model';

/** Cameras name this kind differently; every other kind is a barcode. */
export const isQRCode = ({ type }: CodeRead) => type === 'QR_CODE' || type === 'qr';
