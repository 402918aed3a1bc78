import { canBreakBetween, endsClause, isLonely, isNewline, isShort, splitCharacters } from "./lineBreaking";
import { measureAdvance, type TextMeasurer } from "./measure";
import type { StyledRun, TextStyle } from "./TextStyle";

/** What a text does when it is too large for its box: spill over, get smaller, or end in "…". */
export type TextOverflow = "visible" | "shrink" | "ellipsis";

export interface TextBox {
  /** `Infinity` where the text decides. */
  width: number;
  height: number;
  wordWrap: boolean;
  lineSpacing: number;
  overflow: TextOverflow;
  /** Gives the line height of an empty text. */
  baseSize: number;
}

export interface TextFragment extends StyledRun {
  x: number;
  width: number;
}

export interface TextLine {
  fragments: TextFragment[];
  y: number;
  width: number;
  height: number;
  /** From the top of the line. */
  baseline: number;
}

export interface TextLayout {
  lines: TextLine[];
  width: number;
  height: number;
}

interface Glyph {
  character: string;
  style: TextStyle;
  advance: number;
}

export const LINE_HEIGHT = 1.2;
/** The share of a Chinese glyph's square that lies above the baseline. */
export const ASCENT = 0.88;
const LONGEST_NOUN = 6;
/** The share of a line that stays where its last clause moves down. */
const LEAST_ABOVE = 0.4;
const ELLIPSIS = "…";
const SMALLEST_SCALE = 0.6;
const SHRINK_STEP = 0.04;
/** Keeps a text that was given its own measured width from wrapping on a rounding error. */
const TOLERANCE = 0.01;

/** Breaks runs into lines inside a box. Lines start at x 0; aligning them is up to the caller. */
export function layoutText(runs: readonly StyledRun[], box: TextBox, measure = measureAdvance): TextLayout {
  let scale = 1;
  let rows = breakRows(toGlyphs(runs, measure), box);
  let layout = stackRows(rows, box);
  if (box.overflow === "visible") return layout;

  while (box.overflow === "shrink" && !fits(layout, box) && scale > SMALLEST_SCALE) {
    scale = Math.max(SMALLEST_SCALE, scale - SHRINK_STEP);
    const smaller = runs.map(({ text, style }) => ({ text, style: { ...style, size: style.size * scale } }));
    rows = breakRows(toGlyphs(smaller, measure), box);
    layout = stackRows(rows, box);
  }
  return fits(layout, box) ? layout : stackRows(truncate(rows, layout, box, measure), box);
}

function toGlyphs(runs: readonly StyledRun[], measure: TextMeasurer): Glyph[] {
  return runs.flatMap(({ text, style }) =>
    splitCharacters(text).map((character) => ({
      character,
      style,
      advance: isNewline(character) ? 0 : measure(character, style),
    })),
  );
}

function breakRows(glyphs: Glyph[], box: TextBox): Glyph[][] {
  const limit = box.wordWrap ? box.width + TOLERANCE : Number.POSITIVE_INFINITY;
  const paragraphs: Glyph[][] = [];
  let start = 0;
  for (const [index, { character }] of glyphs.entries()) {
    if (!isNewline(character)) continue;
    paragraphs.push(glyphs.slice(start, index));
    start = index + 1;
  }
  paragraphs.push(glyphs.slice(start));
  return paragraphs.flatMap((paragraph) => breakParagraph(paragraph, limit, paragraphs.length === 1));
}

function breakParagraph(glyphs: Glyph[], limit: number, isOnly: boolean): Glyph[][] {
  const broken: Glyph[][] = [];
  let row: Glyph[] = [];
  let width = 0;
  let lastBreak = 0;

  for (const glyph of glyphs) {
    const previous = row.at(-1);
    if (previous && canBreakBetween(previous.character, glyph.character)) lastBreak = row.length;
    if (previous && glyph.character !== " " && width + glyph.advance > limit) {
      // A word longer than the line is cut where it hits the edge.
      const carried = row.splice(withNoun([...row, glyph], lastBreak || row.length));
      broken.push(row);
      row = carried;
      width = widthOf(row);
      lastBreak = 0;
    }
    row.push(glyph);
    width += glyph.advance;
  }
  const above = broken.at(-1);
  if (above) keepCompany(above, row, limit, isOnly);
  for (const before of broken) while (before.at(-1)?.character === " ") before.pop();
  return [...broken, row];
}

/** Where to break so that a gain goes down with what it raises, as in 生命+4000. */
function withNoun(row: readonly Glyph[], at: number): number {
  if (row[at]?.character !== "+") return at;
  for (let start = at - 1; start > 0 && start >= at - LONGEST_NOUN; start--) {
    if (endsClause(row[start - 1]?.character)) return start;
  }
  return at;
}

/**
 * A last line of a word or less would look like a slip. So the end of the line above moves down to it: its last clause
 * if that leaves enough above, or else what a single character needs for company. Among other paragraphs a clause
 * stays, as it would read like one of them.
 */
function keepCompany(above: Glyph[], last: Glyph[], limit: number, isOnly: boolean): void {
  const characters = last.map(({ character }) => character);
  if (!isShort(characters)) return;
  const clause = above.findLastIndex(({ character }, index) => {
    const previous = above[index - 1]?.character;
    return previous !== undefined && endsClause(previous) && canBreakBetween(previous, character);
  });
  if (isOnly && clause >= above.length * LEAST_ABOVE && widthOf(above.slice(clause)) + widthOf(last) <= limit) {
    last.unshift(...above.splice(clause));
    return;
  }
  if (!isLonely(characters)) return;
  for (let cut = above.length - 1; cut > above.length / 2; cut--) {
    const [before, after] = [above[cut - 1], above[cut]];
    if (!before || !after || !canBreakBetween(before.character, after.character)) continue;
    if (widthOf(above.slice(cut)) + widthOf(last) <= limit) last.unshift(...above.splice(cut));
    return;
  }
}

function stackRows(rows: Glyph[][], box: TextBox): TextLayout {
  const layout: TextLayout = { lines: [], width: 0, height: 0 };
  let y = 0;
  for (const row of rows) {
    const size = row.reduce((largest, glyph) => Math.max(largest, glyph.style.size), 0) || box.baseSize;
    const height = Math.round(size * LINE_HEIGHT);
    const width = widthOf(row);
    layout.lines.push({ fragments: toFragments(row), y, width, height, baseline: (height - size) / 2 + size * ASCENT });
    layout.width = Math.max(layout.width, width);
    layout.height = y + height;
    y += height + box.lineSpacing;
  }
  return layout;
}

function toFragments(row: Glyph[]): TextFragment[] {
  const fragments: TextFragment[] = [];
  let x = 0;
  for (const { character, style, advance } of row) {
    const last = fragments.at(-1);
    if (last?.style === style) {
      last.text += character;
      last.width += advance;
    } else {
      fragments.push({ text: character, style, x, width: advance });
    }
    x += advance;
  }
  return fragments;
}

/** A single line always counts as fitting in height: boxes are often drawn tight around the glyphs. */
function fits(layout: TextLayout, box: TextBox): boolean {
  return layout.width <= box.width + TOLERANCE && (layout.lines.length === 1 || layout.height <= box.height);
}

function truncate(rows: Glyph[][], layout: TextLayout, box: TextBox, measure: TextMeasurer): Glyph[][] {
  const shown = Math.max(1, layout.lines.filter((line) => line.y + line.height <= box.height).length);
  return rows.slice(0, shown).map((row, index) => {
    const hidesLaterRows = index === shown - 1 && shown < rows.length;
    const style = row.at(-1)?.style;
    if (!style || (!hidesLaterRows && widthOf(row) <= box.width + TOLERANCE)) return row;

    const ellipsis = { character: ELLIPSIS, style, advance: measure(ELLIPSIS, style) };
    let room = box.width + TOLERANCE - ellipsis.advance;
    const kept = row.filter((glyph) => {
      room -= glyph.advance;
      return room >= 0;
    });
    return [...kept, ellipsis];
  });
}

function widthOf(row: Glyph[]): number {
  return row.reduce((sum, glyph) => sum + glyph.advance, 0);
}
