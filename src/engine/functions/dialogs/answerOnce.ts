/**
 * A dialog gives one answer, and closes before it: the answer may open the next
 * dialog. A quick second press lands before the dialog is gone, and does nothing.
 */
export function answerOnce(close: () => void) {
  let isAnswered = false;
  return (answer: () => unknown): void => {
    if (isAnswered) return;
    isAnswered = true;
    close();
    answer();
  };
}
