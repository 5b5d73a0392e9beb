import { processes } from '../processes';
import { alert, change, closeSheet, hideLoader, sayInMiddle } from '../steps/shared/common';
import {
  type Binding,
  constant,
  input,
  optionalId,
  outputOf,
  pageValue,
  processBody,
  runProcess,
  type Step,
  type StepId,
  step,
  text,
} from '../vocabulary';

/** Ways to show a picture that store it nowhere, or not in the profile. */

const signatures = {
  resizeImage: {
    id: 'tqNqT4dnRR1u2TBrst4zuW',
    name: 'Redimensionar_Imagen',
    inputs: ['Imagen', 'SRC', 'Tamano'],
    outcomes: [],
  },
} as const;

const showIn = (id: StepId, picture: Binding) => change(id, input('SRC'), 'src', picture);

const fitted = outputOf('func_x12BmUFraJdNQTAoQQM3n8');

/** Shows the picture smaller, without storing it. */
const resize = processBody(signatures.resizeImage, [
  step(
    fitted.id,
    'resizeImage',
    { path: input('Imagen'), width: input('Tamano'), height: input('Tamano') },
    { onResizer: [showIn('func_9VUSZEmphRErwivF3zNbMZ', fitted.at('uri'))] },
  ),
]);

interface Upload {
  /** The local address of the picked or taken picture. */
  picture: Binding;
  /** The page value that holds the picture's control, as `choosePictureFor` has set it. */
  shownBy?: 'imagen' | 'Imagen';
  /** Pixels of the longer side. */
  size?: '500' | '600';
  /** Runs with the stored picture's address as this step's output. The loader is still up. */
  then: Step[];
}

const uploadPicture = optionalId(({ picture, shownBy = 'imagen', size = '500', then }: Upload) =>
  runProcess(
    processes.uploadPhoto,
    { Imagen: picture, SRC: pageValue(shownBy), Ancho_Width: text(size), Altura_Height: text(size) },
    { End: then },
  ),
);

const pickPicture = (id: StepId, then: Step[], isMediaGalery = true) =>
  step(
    id,
    'showFileBrowser',
    { typeFile: text('images'), isMediaGalery: constant(isMediaGalery) },
    { successProcess: then },
  );

/** Only shows the new photo, without storing it in the profile. */
const pickAndShow = (id: StepId, upload: StepId, sheet: StepId, loader: StepId) =>
  pickPicture(id, [
    uploadPicture(upload, {
      picture: outputOf(id).value,
      then: [closeSheet(sheet), hideLoader(loader)],
    }),
  ]);

export const unusedPictures = {
  processes: [resize],
  steps: [
    alert('func_epvRa1germ8fE4TwKkvK9T', 'No se puede localizar la raíz de imagen.', 'Error '),
    pickAndShow(
      'func_oTTYKNm121Rh4Krg5eBqJx',
      'func_295jeAj9uHyLZDYaKo2Vt3',
      'func_vVUoRdZLAdQgFquiUCuCMS',
      'func_nR3t99W73XLLcHbUjYCcLn',
    ),
    pickAndShow(
      'func_pLssHUdUSQc78D1uM67zHW',
      'func_fYM4Ve3xe7b3kjT2TLaBDV',
      'func_oP7bBPoUmGqzBuAR38j3Mo',
      'func_2b1Hy11ExcMgvxo8Ejsxg4',
    ),
    sayInMiddle('func_2pVuVkTcRy1GdxfBUCFozR', 'Foto actualizada'),
    sayInMiddle('func_72rtBpJkEWQ9yWdfug1uXo', 'Foto actualizada'),
    sayInMiddle('func_aonXfXYKkfDhzq8pAS1Sbb', 'Error al actualizar algolia'),
    sayInMiddle('func_dMrTX1C846DBn1PhqoYcgg', 'Error al actualizar algolia'),
  ],
};
