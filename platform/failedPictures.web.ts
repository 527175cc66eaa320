/** Browsers don't retry pictures that failed to load. Call this when the connection returns. */
export function retryFailedPictures(): void {
  for (const picture of document.images) {
    const isLost = picture.complete && picture.naturalWidth === 0;
    if (isLost) picture.setAttribute("src", picture.src);
  }
}
