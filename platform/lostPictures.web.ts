/** Browsers ask for a picture once. Those that got lost with the line come when it is back. */
export function askForLostPictures(): void {
  for (const picture of document.images) {
    const isLost = picture.complete && picture.naturalWidth === 0;
    if (isLost) picture.setAttribute("src", picture.src);
  }
}
