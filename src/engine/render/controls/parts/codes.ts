import type { CodeRead } from '../../../../platform/contracts';

interface CodeEvents {
  onQRCodeRead?: (code: CodeRead) => unknown;
  onBarCodeRead?: (code: CodeRead) => unknown;
}

/** Cameras name this kind differently; every other kind is a barcode. */
const isQRCode = ({ type }: CodeRead) => type === 'QR_CODE' || type === 'qr';

/** What a camera reports the codes in view to: nothing while nobody wants them. */
export const getCodeReader = ({ onQRCodeRead, onBarCodeRead }: CodeEvents) =>
  onQRCodeRead || onBarCodeRead
    ? (code: CodeRead) => (isQRCode(code) ? onQRCodeRead : onBarCodeRead)?.(code)
    : undefined;
