/** What the user does with a finger on something that scrolls. */
export interface ScrollGestures {
  onScrollBeginDrag?: (event?: unknown) => void;
  onScrollEndDrag?: (event?: unknown) => void;
  /** Pulled down from the very top, and let go. */
  onRefresh?: () => void;
}

export interface ScrollDirection {
  /** Of something that scrolls sideways, a finger that moves up or down is no drag. */
  isSideways?: boolean;
}
