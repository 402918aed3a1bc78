/** Two texts on the first line, and any others on the second. */
export function inPairs(texts: readonly string[], separator: string): string {
  return [texts.slice(0, 2), texts.slice(2)]
    .filter((line) => line.length > 0)
    .map((line) => line.join(separator))
    .join("\n");
}
