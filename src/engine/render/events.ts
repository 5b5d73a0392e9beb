import { createElement, type ReactNode, useContext, useEffect, useMemo, useRef } from 'react';
import type { ControlEventHandlers, ControlRecord } from '../core/model';
import { RenderContext } from './contexts';

const noHandlers: ControlEventHandlers = {};

/** More runs than this in one second come from an event that changes its own control, without end. */
const mostTriggeredRuns = 10;

/** The control's events as functions, by event type; also runs the event that a step has triggered. */
export function useEvents(control: ControlRecord): ControlEventHandlers {
  const { generateControlEvents } = useContext(RenderContext).functions;
  const handlers = useMemo(
    () => (control.events?.length ? (generateControlEvents?.(control) ?? noHandlers) : noHandlers),
    [control, generateControlEvents],
  );
  const runs = useRef<number[]>([]);

  const { triggeredEvent } = control;
  useEffect(() => {
    const run = triggeredEvent ? handlers[triggeredEvent] : undefined;
    if (!run) return;
    const now = Date.now();
    runs.current = runs.current.filter((time) => now - time < 1000);
    if (runs.current.length >= mostTriggeredRuns) return;
    runs.current.push(now);
    run();
  }, [handlers, triggeredEvent]);

  return handlers;
}

/** Runs the event without a value. The toolkit hands over a record of its own, which steps would take for one. */
export const withoutValue = (run?: (value?: unknown) => unknown) => run && (() => run());

/** Runs onLoad once the control is drawn, and again when another control takes its place. */
export function useOnLoad(control: ControlRecord, handlers: ControlEventHandlers, enabled = true) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: new handlers alone are no reason to load again
  useEffect(() => {
    if (enabled) handlers.onLoad?.();
  }, [control.id, enabled]);
}

type Draw = (handlers: ControlEventHandlers) => ReactNode;

/** `useEvents` and `useOnLoad` for boxes and texts. A page has hundreds, most without events: those pay for neither. */
export const drawWithEvents = (control: ControlRecord, draw: Draw): ReactNode =>
  control.events?.length ? createElement(WithEvents, { control, draw }) : draw(noHandlers);

function WithEvents({ control, draw }: { control: ControlRecord; draw: Draw }) {
  const handlers = useEvents(control);
  useOnLoad(control, handlers);
  return draw(handlers);
}
