/*
 * Hands the PDF's address to the system's print dialog through expo-print.
 */
import { printAsync } from 'expo-print';
import type { Printer } from '../contracts';

export const printer = {
  printPdf: (url) => printAsync({ uri: url }),
} satisfies Printer;
