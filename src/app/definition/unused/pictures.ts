/*
 * Builds one process that sends a picture through a resize step and points an image control at the
 * address that comes back, plus five loose messages. Path and size arrive as process inputs, and
 * the new address reaches the control through the resize step's output.
 */
import { alert, change, sayInMiddle } from '../steps/shared/common';
import { type Binding, input, outputOf, processBody, type StepId, step } from '../vocabulary';

/** A way to show a picture that stores it nowhere, and messages about photos. */

const signatures = {
  resizeImage: {
    id: 'tqNqT4dnRR1u2TBrst4zuW',
    name: 'Redimensionar_Imagen',
    inputs: ['Imagen', 'SRC', 'Tamano'],
    outcomes: [],
  },
} as const;

/**
 * The control to change is itself an input, SRC, so the caller decides where the smaller picture
 * appears.
 */
const showIn = (id: StepId, picture: Binding) => change(id, input('SRC'), 'src', picture);

/**
 * Declared ahead of the step, so that the step's id and the later read of its uri come from one
 * place.
 */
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

export const unusedPictures = {
  processes: [resize],
  steps: [
    alert('func_epvRa1germ8fE4TwKkvK9T', 'No se puede localizar la raíz de imagen.', 'Error '),
    sayInMiddle('func_2pVuVkTcRy1GdxfBUCFozR', 'Foto actualizada'),
    sayInMiddle('func_72rtBpJkEWQ9yWdfug1uXo', 'Foto actualizada'),
    sayInMiddle('func_aonXfXYKkfDhzq8pAS1Sbb', 'Error al actualizar algolia'),
    sayInMiddle('func_dMrTX1C846DBn1PhqoYcgg', 'Error al actualizar algolia'),
  ],
};
