import { InteractionManager } from "react-native";

/** Makes lists render all visible rows. Works around two problems that exist only in browsers. */
export function renderListsWhileScrolling() {
  // Lists render their next rows in idle time, but browsers have none for two seconds after the
  // mouse wheel turns. Users would see empty space. With a deadline, lists use timers instead.
  InteractionManager.setDeadline(16);

  // A list reads its scroll position 100 ms after scrolling. A hidden list reads 0, and later does
  // not render the lower rows. So send another scroll event when the list is visible again.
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
