/** In a browser a gesture by mouse ends in a click on whatever holds both its ends: call this when a gesture is over. */
export function swallowClick() {
  const swallow = (click: Event) => {
    click.stopPropagation();
    click.preventDefault();
  };
  document.addEventListener("click", swallow, true);
  setTimeout(() => document.removeEventListener("click", swallow, true));
}
