/** On phones the kit asks again when a picture is drawn anew. */
export function askForLostPictures(): void {}
