/** Tells the name or URL of a picture from a text, where either may be given. */
export function isPictureName(textOrPicture: string): boolean {
  return /[._](png|jpg|webp)$/.test(textOrPicture);
}
