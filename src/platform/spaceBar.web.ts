const pressable = '[role][tabindex="0"]:not([role="button"], [role="link"])';

/** Has the space bar press tabs, switches and the like, too. React Native has it press buttons alone. */
export function pressBySpaceBar() {
  window.addEventListener("keydown", (event) => {
    const { key, repeat, target } = event;
    if (key !== " " || !(target instanceof HTMLElement) || !target.matches(pressable)) return;
    event.preventDefault(); // or the list around it would scroll
    if (!repeat) target.click();
  });
}
