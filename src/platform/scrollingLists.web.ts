import { InteractionManager } from "react-native";

/** Has lists draw all rows that are in sight. The phones do so by themselves. */
export function keepListsDrawn() {
  // Lists draw their next rows in idle time, which a browser gives only two seconds after the last turn
  // of the wheel. Until then, one would stand at the end of what is drawn.
  InteractionManager.setDeadline(16);

  // A list takes down its place 100 ms after a scroll. Hidden by then, it reads 0, and leaves out the rows
  // further down when it is back. So it hears of its place once more.
  const hidden = new WeakSet<Element>();
  const sizes = new ResizeObserver((changes) => {
    for (const { target } of changes) {
      if (target.clientHeight === 0) hidden.add(target);
      else if (hidden.delete(target)) target.dispatchEvent(new Event("scroll"));
    }
  });
  const watch = ({ target }: Event) => target instanceof Element && sizes.observe(target);
  document.addEventListener("scroll", watch, { capture: true, passive: true });
}
