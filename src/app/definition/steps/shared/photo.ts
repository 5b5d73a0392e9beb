import { memory } from '../../memory';
import { processes } from '../../processes';
import {
  answer,
  type Binding,
  type ControlName,
  constant,
  control,
  input,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  remembered,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
  thisRoute,
} from '../../vocabulary';
import { alert, change, hideLoader, ifFilled, ifTrue, openSheet, setPageValue, showLoader } from './common';
import { forget, remember } from './memory';

/** Pictures that a professional picks or takes: made smaller, stored, and shown where they were asked for. */

const smaller = outputOf('func_mWsPyHA4aNFDZV9dJxmwFQ');
const stored = outputOf('func_dgYue64LXRY9GPgXZXe4UX');

const showIn = (id: StepId, picture: Binding) =>
  ifFilled(input('SRC'), [change(id, input('SRC'), 'src', picture)]);

/** While an upload waits, another picture can be chosen, and may be stored first. */
const latest = memory.latestPicture(thisRoute);

const ifLatest = (then: Step[]) => ifTrue([remembered(latest), '===', input('Imagen')], then);

const tellItFailed = (id: StepId) => ifLatest([alert(id, 'No se pudo subir la imagen. Inténtalo de nuevo.')]);

/** For a form that is done with: a picture that is stored later doesn't show in it, nor is one missed that fails. */
export const forgetWaitingPicture = forget(latest);

const upload = processBody(processes.uploadPhoto, [
  remember(latest, input('Imagen')),
  showLoader('func_jAAraBzwt2SePAVcFjrUjF'),
  step(
    smaller.id,
    'resizeImage',
    { path: input('Imagen'), width: input('Ancho_Width'), height: input('Altura_Height') },
    {
      onError: [hideLoader('func_dxewVsMUg7Hw6wazuM5YBM'), tellItFailed('func_v7oaHzL5d9QD7GcQHPBXCs')],
      onResizer: [
        step(
          stored.id,
          'uploadFile',
          { uri: smaller.at('uri') },
          {
            errorProcess: [
              hideLoader('func_jZTG5sGou828U46pUQXRiY'),
              tellItFailed('func_ogTSLWN4wykMMLXqLEBt8L'),
            ],
            successProcess: [
              ifLatest([
                showIn('func_c4JFcop8zFaYfxNrpUYwhE', stored.value),
                answer('func_v4VXbgcjPAyEioMj2rKECh', 'End', stored.value),
              ]),
            ],
          },
        ),
      ],
    },
  ),
]);

interface Upload {
  /** The local address of the picked or taken picture. */
  picture: Binding;
  /** The page value that holds the picture's control, as `choosePictureFor` has set it. None: `then` shows it. */
  shownBy?: 'imagen' | 'Imagen' | null;
  /** Pixels of the shorter side. */
  size?: '500' | '600';
  /** Runs with the stored picture's address as this step's output. The loader is still up. */
  then: Step[];
}

export const uploadPicture = optionalId(({ picture, shownBy = 'imagen', size = '500', then }: Upload) =>
  runProcess(
    processes.uploadPhoto,
    {
      Imagen: picture,
      SRC: shownBy ? pageValue(shownBy) : undefined,
      Ancho_Width: text(size),
      Altura_Height: text(size),
    },
    { End: then },
  ),
);

/** Lets choose a picture from the device; `then` finds its local address in this step's output. */
export const pickPicture = (id: StepId, then: Step[], isMediaGalery = true) =>
  step(
    id,
    'showFileBrowser',
    { typeFile: text('images'), isMediaGalery: constant(isMediaGalery) },
    {
      successProcess: then,
      // Such as a photo that an iPhone has yet to fetch from the cloud.
      errorProcess: [
        ifTrue(
          [outputOf(id).at('code'), '!=', text('cancelled')],
          [alert('No se pudo abrir la imagen. Inténtalo de nuevo.')],
        ),
      ],
    },
  );

/** Opens the camera. Where the phone keeps it closed, nothing would seem to happen. */
export const takePicture = (id: StepId, onTake: Step[]) =>
  step(id, 'takePhoto', undefined, {
    onTake,
    onRejectedPermissions: [
      alert('No se pudo usar la cámara. Revisa el permiso en la configuración del teléfono.'),
    ],
  });

/** Opens the page's photo sheet for one of its pictures. */
export const choosePictureFor = (
  picture: ControlName,
  shownBy: 'imagen' | 'Imagen' = 'imagen',
  ids: { picture?: StepId; sheet?: StepId } = {},
): Step[] => [setPageValue(ids.picture, shownBy, control(picture)), openSheet(ids.sheet)];

export const photoProcesses = [upload];
