/*
 * Prints a PDF by loading it into a hidden frame and calling that frame's print.
 */
import type { Printer } from '../contracts';

export const printer = {
  printPdf: async (url) => {
    const response = await fetch(url);
    if (!response.ok) throw new Error(`Can't read ${url}: ${response.status}`);
    const frame = document.createElement('iframe');
    frame.hidden = true;
    // A blob address shares the page's origin; print on a foreign frame would throw.
    frame.src = URL.createObjectURL(await response.blob());
    document.body.append(frame);
    await new Promise((resolve) => {
      frame.onload = resolve;
    });
    frame.contentWindow?.print();
  },
} satisfies Printer;
