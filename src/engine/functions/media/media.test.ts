/*
 * Runs the media steps through callStep and compares the outcomes they report. The uploadFile
 * tests share one local backend and one signed-in Firebase connection, opened before them and
 * closed after them, while the device's files are stubs. The pickers, the resizing and the camera
 * are stubs as well, written so that their answers show what the step asked of them. For the
 * camera the order of events counts too, so openings, closings and outcomes go into a single list.
 */
import { afterAll, beforeAll, describe, expect, test } from 'vitest';
import { type Backend, startBackend } from '../../../../local-backend/server';
import { callStep, type Outcome } from '../../../../test/engine/steps';
import { connectFirebase } from '../../../platform/firebase/connectFirebase';
import type { CameraContext } from '../../core/model';
import type { RootProcessor } from '../../core/processor/processorTypes';
import { resizeImage } from './resizeImage';
import { showFileBrowser } from './showFileBrowser';
import { takePhoto } from './takePhoto';
import { takeVideo } from './takeVideo';
import { uploadFile } from './uploadFile';

describe('uploadFile', () => {
  let backend: Backend;
  let firebase: ReturnType<typeof connectFirebase>;
  // Counts the permission requests of the latest upload call, which sets it back to 0.
  let asked: number;

  beforeAll(async () => {
    backend = await startBackend({ port: 0 });
    // The content repeats the file's own address, so a downloaded text tells which file was stored
    // there.
    const readFile = async (uri: string) => new Blob([`content of ${uri}`]);
    firebase = connectFirebase({ backendUrl: backend.url, name: 'uploads', readFile });
    await firebase.auth().signInWithEmailAndPassword('activo@example.com', 'tarvelio');
  });
  afterAll(async () => {
    await firebase.close();
    await backend.stop();
  });

  /** The device holds "a.png", "b.png" (5 MB exactly) and "large.png" (one byte more). */
  const upload = async (inputs: Record<string, unknown>, hasAccess = true) => {
    asked = 0;
    // Only these reported sizes count for the limit, the stored content is a short text. 5,000,000
    // bytes are 5 MB and pass "5mb", 5,000,001 are 5.000001 MB and do not.
    const bytes: Record<string, number> = { 'a.png': 10, 'b.png': 5_000_000, 'large.png': 5_000_001 };
    const files = {
      getInfo: async (uri: string) => {
        // An unknown file fails here, and that failure is what makes uploadFile ask for access.
        if (!bytes[uri]) throw new Error(`There is no file ${uri}`);
        return { uri, bytes: bytes[uri], contentType: 'image/png' };
      },
      requestAccess: async () => {
        asked += 1;
        return hasAccess;
      },
    };
    const { outcomes } = await callStep(uploadFile(files), inputs, { root: { firebase } });
    return outcomes[0];
  };

  // The web address in the middle shows that uploaded files return to their own places and that an
  // existing address is not replaced.
  test('gives each file an address that everybody can open, in the order of the list', async () => {
    const [outcome, addresses] = await upload({
      uri: ['a.png', 'https://example.com/x.png', 'b.png'],
      maxFileSize: '5mb',
    });
    expect(outcome).toBe('successProcess');
    const [first, second, third] = addresses as string[];
    expect(second).toBe('https://example.com/x.png');
    // These requests carry no sign-in, so an answer shows that the address alone is enough.
    const answers = await Promise.all([first, third].map((address) => fetch(address)));
    expect(answers.map(({ headers }) => headers.get('content-type'))).toEqual(['image/png', 'image/png']);
    expect(await Promise.all(answers.map((answer) => answer.text()))).toEqual([
      'content of a.png',
      'content of b.png',
    ]);
    // A single text is answered with a single address, not with a list of one.
    const [, single] = await upload({ uri: 'a.png' });
    expect(single).toMatch(/^http/);
  });

  test('asks for no permission where none is needed', async () => {
    // Access would be denied here, yet the upload succeeds because the first attempt to read the
    // file works.
    expect(await upload({ uri: 'a.png' }, false)).toEqual(['successProcess', expect.stringMatching(/^http/)]);
    expect(asked).toBe(0);
    const address = 'https://example.com/photo.png';
    // The limit "wrong" does no harm: sizes are checked for files on the device only, and here
    // there is none.
    expect(await upload({ uri: address, maxFileSize: 'wrong' }, false)).toEqual(['successProcess', address]);
    expect(await upload({}, false)).toEqual(['successProcess', []]);
    expect(asked).toBe(0);
  });

  // The limit " 5mb" is read as 5, so "a.png" passes and "large.png" fails the whole list. "5MB"
  // keeps its capital letters, since only a small "mb" is removed, and is no number. "gone.png"
  // gives its own error when access is granted, because the second reading fails as well, and the
  // permission error when it is denied.
  const refusals: [string, Record<string, unknown>, string, boolean?][] = [
    [
      'one file over the limit',
      { uri: ['a.png', 'large.png'], maxFileSize: ' 5mb' },
      'The file size is over the max file size allowed.',
    ],
    ['a limit that is no number', { uri: 'a.png', maxFileSize: '5MB' }, 'Invalid file size limit: 5MB'],
    ['a limit that is no text', { uri: 'a.png', maxFileSize: 5 }, 'Invalid file size limit: 5'],
    ['a missing file', { uri: ['a.png', 'gone.png'] }, 'There is no file gone.png'],
    ['no access to files', { uri: 'gone.png' }, 'You need to accept the permissions', false],
  ];
  test.each(refusals)('stores nothing with %s', async (_, inputs, message, hasAccess) => {
    expect(await upload(inputs, hasAccess)).toEqual(['errorProcess', new Error(message)]);
  });

  test('reports an upload that the backend refuses', async () => {
    // The fault is set for one upload, the one that follows.
    const body = JSON.stringify({ kind: 'upload', match: '', mode: 'refuse', times: 1 });
    await fetch(`${backend.url}/faults`, { method: 'POST', body });
    expect(await upload({ uri: 'a.png' })).toEqual(['errorProcess', expect.any(Error)]);
  });
});

/**
 * The document picker returns "document" whatever the photos are, so the outcome tells which of
 * the two pickers was asked.
 */
const picked = (...addresses: string[]) => ({
  pickImages: async () => addresses,
  pickDocuments: async () => ['document'],
});
const cancelled = new Error('User cancelled the picker');
/**
 * The number of picked files decides the form of the answer, not the flag: one photo with
 * multipleFiles set comes as "a", two photos without it as a list.
 */
const pickerCases: [string, Parameters<typeof showFileBrowser>[0], Record<string, unknown>, Outcome][] = [
  [
    'one photo',
    picked('a'),
    { typeFile: 'images', isMediaGalery: true, multipleFiles: true },
    ['successProcess', 'a'],
  ],
  [
    'two photos',
    picked('a', 'b'),
    { typeFile: 'images', isMediaGalery: true },
    ['successProcess', ['a', 'b']],
  ],
  ['a document', picked('a'), { typeFile: 'pdf' }, ['successProcess', 'document']],
  ['no kind of file', picked('a'), { isMediaGalery: true }, ['errorProcess', 'Invalid typeFile']],
  [
    'a closed picker',
    { ...picked(), pickDocuments: () => Promise.reject(cancelled) },
    { typeFile: 'images' },
    ['errorProcess', cancelled],
  ],
];
test.each(pickerCases)('showFileBrowser with %s', async (_, files, inputs, outcome) => {
  expect((await callStep(showFileBrowser(files), inputs)).outcomes).toEqual([outcome]);
});

/**
 * A side may be a text such as "500", and 0 counts as not given and becomes 256. 5000 still passes
 * while 5001 is refused.
 */
const sizes: [Record<string, unknown>, Outcome][] = [
  [{ path: 'a.png', width: '500', height: 5000 }, ['onResizer', { uri: 'a.png', width: 500, height: 5000 }]],
  [{ path: 'a.png', width: 0 }, ['onResizer', { uri: 'a.png', width: 256, height: 256 }]],
  [{ path: 'a.png', width: 6000, height: 6000 }, ['onError', 'Width must be less than 5000 px']],
  [{ path: 'a.png', height: 5001 }, ['onError', 'Height must be less than 5000 px']],
  [{ path: 'a.png', width: 'wide' }, ['onError', 'Cannot convert [wide] to number']],
  [{ width: 1 }, ['onError', 'Image path required']],
];
test.each(sizes)('resizeImage with %j', async (inputs, outcome) => {
  // The stub returns its options, so the outcome shows the very box that the step worked out.
  const answer = await callStep(resizeImage({ resizeImage: async (options) => options }), inputs);
  expect(answer.outcomes).toEqual([outcome]);
});

/** What the opened camera reports, and what happened to it and to the step in order. */
const cameraCases: [
  step: 'takePhoto' | 'takeVideo',
  reports: [keyof CameraContext, value?: string][],
  order: string[],
][] = [
  ['takePhoto', [['onTakePicture', 'photo.jpg']], ['opened', 'closed', 'onTake']],
  ['takePhoto', [['onTakePicture']], ['opened', 'closed']],
  ['takePhoto', [['onClose']], ['opened', 'onCancel', 'closed']],
  ['takePhoto', [['onRejectedPermissions']], ['opened', 'onRejectedPermissions', 'closed']],
  // The video comes once the camera has closed.
  [
    'takeVideo',
    [['onStopRecord'], ['onStartRecord', 'a.mp4']],
    ['opened', 'closed', 'onStopRecord', 'onStartRecord'],
  ],
  ['takeVideo', [['onClose'], ['onStartRecord', 'a.mp4']], ['opened', 'closed']],
];
test.each(cameraCases)('%s after %j', async (step, reports, order) => {
  const happened: unknown[] = [];
  let camera: CameraContext = { isOpened: false };
  const openCamera: RootProcessor['openCamera'] = (context) => {
    // Only an opening context is kept. The closing one brings no callbacks, and a video that
    // arrives after closing still has to reach the ones from the opening.
    if (context.isOpened) camera = context;
    happened.push(context.isOpened ? 'opened' : 'closed');
  };
  await callStep(
    { takePhoto, takeVideo }[step],
    {},
    {
      root: { openCamera },
      // Outcomes join the openings and closings in one list, which makes their order comparable.
      executeProcesses: async (_id, list) =>
        void happened.push((list as unknown as [{ outcome: string }])[0].outcome),
    },
  );
  // The events are fired after the step itself has returned, as callbacks on the context it handed
  // over.
  for (const [event, value] of reports) (camera[event] as (value?: string) => void)(value);
  expect(happened).toEqual(order);
});
