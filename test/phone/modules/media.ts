/*
 * Plays files, the pickers, picture manipulation and the camera on top of one map,
 * `app.device.files`, keyed by URI. Picking, taking a photo and saving a manipulated picture all
 * go through `savePicture`, which adds an entry and hands its URI to the script. File objects hold
 * just a URI and look the entry up at each use, so they see whatever the map holds at that moment.
 * Downloads put the network's answer into the same map.
 */
import { readFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { projectRoot } from '../bundle';
import { SharedObject } from './expoCore';
import { granted, type Play } from './play';

interface Size {
  width: number;
  height: number;
}

/** Every picture has these bytes, whatever size it claims. */
export const pictureBytes = readFileSync(join(projectRoot, 'src/assets/images/icon.png'));

/** Files, the camera, the pickers and pictures. The user allows everything, and always picks a photo. */
export const playMedia: Play = (app) => {
  const { files } = app.device;

  const savePicture = (format: string, { width, height }: Size) => {
    const uri = `file:///cache/picture-${files.size}.${format}`;
    files.set(uri, { bytes: pictureBytes, type: `image/${format}`, width, height });
    return { uri, width, height };
  };
  const takePhoto = () => savePicture('jpeg', { width: 3000, height: 4000 });
  // Picking adds a new file each time, so two picks give two URIs.
  const pick = async () => ({ canceled: false, assets: [takePhoto()] });

  const manipulate = (source: string | Size) => {
    let size = typeof source === 'string' ? (files.get(source) as Size | undefined) : source;
    const render = async () => {
      // An unknown URI comes to light here and not in `manipulate`, which has to return a context
      // at once. The script then gets a rejected promise.
      if (!size) throw new Error(`There is no picture ${source}`);
      // Read when rendering starts, so a later `resize` on the same context leaves this rendered
      // picture as it is.
      const { width, height } = size;
      const save = async (format: string) => {
        const saved = savePicture(format, { width, height });
        // The cut below gives this entry a shorter view and doesn't write into the buffer, because
        // all pictures share `pictureBytes`.
        const file = files.get(saved.uri)!;
        // Android's library doesn't tell that a file could not be written to its end.
        if (app.device.isFull) file.bytes = file.bytes.subarray(0, file.bytes.length / 2);
        return saved;
      };
      return { width, height, saveAsync: ({ format }: { format: string }) => app.promise(save(format)) };
    };
    const context = {
      // Changes the claimed size alone. A photo of 3000 × 4000 resized to 300 × 400 is saved with
      // the same bytes, but with 300 and 400 in its entry.
      resize: (wanted: Size) => {
        size = wanted;
        return context;
      },
      renderAsync: () => app.promise(render()),
    };
    return context;
  };

  class FileSystemFile extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
    /**
     * Afterwards both URIs lead to the same entry object, so an entry must be replaced with `set`,
     * not edited, once its URI has been given out. If the source doesn't exist, the target stays
     * as it was.
     */
    copy(target: FileSystemFile) {
      const file = files.get(this.uri);
      if (file) files.set(target.uri, file);
      return app.promise(Promise.resolve());
    }
    bytes() {
      // A copy, so that a script writing into it can't change the stored buffer. The file must
      // exist here, while `size` and `type` give undefined for a missing one.
      return app.promise(Promise.resolve(Uint8Array.from(files.get(this.uri)!.bytes)));
    }
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri)?.bytes.length;
    }
    get type() {
      return files.get(this.uri)?.type;
    }
  }

  class FileSystemDirectory extends SharedObject {
    readonly uri: string;
    constructor(uri: string) {
      super();
      this.uri = uri.replace(/\/?$/, '/');
    }
    validatePath() {}
    create() {}
  }

  const downloadFileAsync = async (url: string, target: FileSystemFile | FileSystemDirectory) => {
    const { status, headers, bytes } = await app.network.request(url, {});
    // Thrown before the map is touched, so a failed download leaves an earlier file in place.
    if (status !== 200) throw new Error(`The download failed with ${status}`);
    const uri = target instanceof FileSystemFile ? target.uri : target.uri + basename(url);
    files.set(uri, { bytes, type: headers['content-type'] });
    return uri;
  };

  return {
    expo: {
      FileSystem: {
        cacheDirectory: 'file:///cache/',
        documentDirectory: 'file:///documents/',
        downloadFileAsync,
        FileSystemFile,
        FileSystemDirectory,
        FileSystemUploadTask: class {},
        FileSystemDownloadTask: class {},
        FileSystemWatcher: class {},
      },
      ExponentImagePicker: { launchImageLibraryAsync: pick },
      // The photos of an iPhone are no documents.
      ExpoDocumentPicker: {
        getDocumentAsync: app.device.os === 'ios' ? async () => ({ canceled: true, assets: null }) : pick,
      },
      ExpoImageManipulator: { manipulate, Context: class {}, Image: class {} },
      ExpoCamera: {
        getCameraPermissionsAsync: granted,
        requestCameraPermissionsAsync: granted,
        Type: {},
        FlashMode: {},
        ViewPrototypes: { ExpoCamera: { takePicture: () => app.promise(Promise.resolve(takePhoto())) } },
      },
      ExpoImage: { Image: class {}, ViewPrototypes: {} },
      ExpoVideo: {
        VideoPlayer: class extends SharedObject {
          replace() {}
          play() {}
          pause() {}
        },
        VideoThumbnail: class {},
        ViewPrototypes: {},
      },
    },
    expoViews: {
      ExpoImage: {
        props: ['source', 'placeholder', 'contentFit', 'tintColor'],
        events: ['onLoad', 'onError'],
      },
      ExpoCamera: {
        props: [
          'facing',
          'zoom',
          'flashMode',
          'enableTorch',
          'barcodeScannerEnabled',
          'barcodeScannerSettings',
        ],
        events: ['onCameraReady', 'onMountError', 'onBarcodeScanned'],
      },
    },
  };
};
