/*
 * Passes the command flags of the record to the camera view and reports each outcome back to the
 * matching handler. A command goes round in a circle: set in the record, carried out, reported,
 * cleared.
 */
import { useContext } from 'react';
import { RenderContext } from '../contexts';
import { useEvents, useOnLoad } from '../events';
import type { RendererProps } from '../RendererProps';
import { getCodeReader } from './parts/codes';
import { readOneOf } from './parts/recordFields';
import { useUpdateControl } from './parts/useUpdateControl';

/** Tag "camera". A step sets a command in the record; it is cleared once its outcome has been reported. */
export function CameraViewRenderer({ control, style }: RendererProps) {
  const { Render } = useContext(RenderContext);
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  const updateControl = useUpdateControl(control);
  const clear = (command: string) => updateControl({ [command]: false });
  // A photo calls `onTakePicture` with its value and then sets `takePhoto` to false. The flag is
  // cleared even when no handler exists; left standing, it would be passed to the camera again
  // with the next render.
  const report = (event: string, command: string) => (value?: unknown) => {
    handlers[event]?.(value);
    clear(command);
  };
  // A dropped command is cleared without calling an outcome handler, since it has no outcome.
  return (
    <Render.CameraView
      style={{ width: style.width, height: style.height }}
      type={readOneOf(control.type, ['front', 'back'])}
      takePhoto={Boolean(control.takePhoto)}
      startRecord={Boolean(control.startRecord)}
      stopRecord={Boolean(control.stopRecord)}
      onTakePicture={report('onTakePicture', 'takePhoto')}
      onStartRecord={report('onStartRecord', 'startRecord')}
      onStopRecord={report('onStopRecord', 'stopRecord')}
      onCommandDropped={clear}
      onQRBarcodeRead={getCodeReader(handlers)}
    />
  );
}
