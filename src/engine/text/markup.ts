/** What a stretch of text overrides of its field's style. */
interface RunStyle {
  textColor?: number;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  struck?: boolean;
  stroke?: number;
  strokeColor?: number;
  /** What the field's `link` event carries when this stretch is tapped. */
  link?: string;
}

export interface TextRun {
  text: string;
  style: RunStyle;
}

const TAG = /<(\/?)(font|a|b|i|u|s|br)(\s[^<>]*|\/)?>/gi;
const ATTRIBUTE = /(\w+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/g;
const LINK_PREFIX = /^event:/;

const ESCAPES: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;", "'": "&apos;" };
const ENTITIES: Record<string, string> = {
  amp: "&",
  lt: "<",
  gt: ">",
  quot: '"',
  apos: "'",
  lbrack: "[",
  nbsp: "\u00a0",
};
const FLAG_TAGS: Record<string, RunStyle> = {
  b: { bold: true },
  i: { italic: true },
  u: { underline: true },
  s: { struck: true },
};

/** Makes any text, such as a player's name or chat line, show as it stands inside markup. */
export function escapeMarkup(text: string): string {
  return text.replace(/[&<>"']/g, (character) => ESCAPES[character] ?? character);
}

/**
 * Splits markup into styled runs. The tags are `<font color size stroke strokeColor>`, `<a href="event:…">`, `<b>`,
 * `<i>`, `<u>`, `<s>` and `<br>`. Parsing never fails: anything else is text, an open tag lasts to the end and a stray
 * closing tag is dropped.
 */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { name: string; style: RunStyle }[] = [];
  const addText = (text: string) => {
    if (!text) return;
    const style: RunStyle = Object.assign({}, ...open.map((tag) => tag.style));
    runs.push({ text: unescapeMarkup(text), style });
  };

  let position = 0;
  for (const match of markup.matchAll(TAG)) {
    const [whole, closing, tagName = "", attributes = ""] = match;
    const name = tagName.toLowerCase();
    addText(markup.slice(position, match.index));
    position = match.index + whole.length;

    if (name === "br") {
      addText("\n");
    } else if (closing) {
      const index = open.findLastIndex((tag) => tag.name === name);
      if (index >= 0) open.splice(index, 1);
    } else {
      open.push({ name, style: { ...FLAG_TAGS[name], ...parseAttributes(attributes) } });
    }
  }
  addText(markup.slice(position));
  return runs;
}

/** The text that markup shows, without its tags. */
export function stripMarkup(markup: string): string {
  return plainText(parseMarkup(markup));
}

export function plainText(runs: readonly TextRun[]): string {
  return runs.map((run) => run.text).join("");
}

function unescapeMarkup(text: string): string {
  return text.replace(/&(amp|lt|gt|quot|apos|lbrack|nbsp);/g, (entity, name: string) => ENTITIES[name] ?? entity);
}

function parseAttributes(source: string): RunStyle {
  const style: RunStyle = {};
  const setNumber = (key: "textColor" | "strokeColor" | "size" | "stroke", value: number) => {
    if (Number.isFinite(value) && value >= 0) style[key] = value;
  };
  for (const [, name = "", doubleQuoted, singleQuoted, bare] of source.matchAll(ATTRIBUTE)) {
    const value = doubleQuoted ?? singleQuoted ?? bare ?? "";
    switch (name.toLowerCase()) {
      case "color":
        setNumber("textColor", parseColor(value));
        break;
      case "strokecolor":
        setNumber("strokeColor", parseColor(value));
        break;
      case "size":
        setNumber("size", Number.parseFloat(value));
        break;
      case "stroke":
        setNumber("stroke", Number.parseFloat(value));
        break;
      case "href":
        style.link = unescapeMarkup(value).replace(LINK_PREFIX, "");
        break;
    }
  }
  return style;
}

/** "#ffe241", "0xffe241", or the decimal digits that a colour number leaves when it is put into a text. */
function parseColor(value: string): number {
  if (/^\d+$/.test(value)) return Number(value);
  const digits = /^(?:#|0x)?([\da-f]{1,6})$/i.exec(value)?.[1];
  return digits ? Number.parseInt(digits, 16) : Number.NaN;
}
