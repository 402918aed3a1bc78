/** Pure: the content build draws the pictures and effects under these names. */

export const suitPicture = (name: string): string => `godsuit_json.${name}_png`;

/** The figure in the middle of a page. The step families have two each, and the lines of the new god suit follow. */
export const suitFigure = (number: number): string => `figure_${number}`;
export const lineFigure = (line: number): string => suitFigure(6 + line);

export const SuitEffect = {
  /** The light behind the parts of a line that has a suit grade, and of one that is cast throughout. */
  SHENZHUANG_XIANTIAO1: "shenzhuang_line_1",
  SHENZHUANG_XIANTIAO2: "shenzhuang_line_2",
} as const;
