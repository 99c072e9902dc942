const pressableSelector = '[role][tabindex="0"]:not([role="button"], [role="link"])';

/** Lets the space bar press tabs and switches, which React Native supports only for buttons. */
export function enableSpaceBarPresses() {
  window.addEventListener("keydown", (event) => {
    const { key, repeat, target } = event;
    if (key !== " " || !(target instanceof HTMLElement) || !target.matches(pressableSelector))
      return;
    event.preventDefault(); // keeps the browser from scrolling
    if (!repeat) target.click();
  });
}
