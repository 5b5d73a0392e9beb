import { Component, type ContextType } from 'react';
import { logFailure } from '../core/logFailure';
import type { ControlRecord } from '../core/model';
import type { ScrollFlag } from './contexts';
import { renderers } from './controls/renderers';
import { IntoSightOnRequest } from './lists/IntoSight';
import { StyleFormaterContext } from './style/StyleFormater';
import type { FormattedStyle } from './style/style';

interface Props {
  control?: ControlRecord;
  parent?: ControlRecord;
  isContainerViewScroll?: ScrollFlag;
}

interface State {
  hasFailed: boolean;
}

/**
 * Draws any control, and the page itself. One that can't be drawn draws nothing
 * until its record changes, and its page goes on. Only a class can catch that.
 */
export class ControlRenderer extends Component<Props, State> {
  static override contextType = StyleFormaterContext;

  override state = { hasFailed: false };

  static getDerivedStateFromError = (): State => ({ hasFailed: true });

  override componentDidCatch(error: unknown) {
    logFailure(`The control ${this.props.control?.id} could not be drawn`, error);
  }

  override shouldComponentUpdate(props: Props, { hasFailed }: State) {
    return hasFailed !== this.state.hasFailed || !isDrawnAlike(this.props, props);
  }

  override componentDidUpdate(props: Props, { hasFailed }: State) {
    if (hasFailed && props !== this.props) this.setState({ hasFailed: false });
  }

  override render() {
    const { control, parent, isContainerViewScroll } = this.props;
    const { formatStyle, renderControlWrapper } = this.context as ContextType<typeof StyleFormaterContext>;
    if (!control || control.isHidden || this.state.hasFailed) return null;
    const Renderer = renderers[control.tag];
    if (!Renderer) return null;

    let style: FormattedStyle;
    try {
      style = formatStyle(control);
    } catch (error) {
      // What is thrown here would only be caught by the box around, and take that away.
      this.componentDidCatch(error);
      return null;
    }
    const own = <Renderer control={control} parent={parent} style={style} />;
    const drawn = control.scrollIntoSight ? (
      <>
        {own}
        <IntoSightOnRequest control={control} />
      </>
    ) : (
      own
    );
    return renderControlWrapper
      ? renderControlWrapper({ isContainerViewScroll, control, parent, style, children: drawn })
      : drawn;
  }
}

/** What children read of their parent. It becomes a new record with every letter typed somewhere inside it. */
const readOfParent = ['tag', 'containerType', 'style', 'scroll', 'events'] as const;

function isDrawnAlike(before: Props, after: Props) {
  return (
    before.control === after.control &&
    (before.parent === after.parent ||
      readOfParent.every((key) => before.parent?.[key] === after.parent?.[key]))
  );
}
