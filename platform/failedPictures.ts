/** On phones the image component retries when it is rendered again. */
export function retryFailedPictures(): void {}
