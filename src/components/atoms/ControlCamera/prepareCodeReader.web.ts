import { Asset } from 'expo-asset';
import program from 'zxing-wasm/reader/zxing_reader.wasm';

/** Left alone, the library would fetch the program that reads codes from somebody else's server. */
export async function prepareCodeReader(): Promise<void> {
  const { prepareZXingModule } = await import('barcode-detector');
  prepareZXingModule({ overrides: { locateFile: () => Asset.fromModule(program).uri } });
}
