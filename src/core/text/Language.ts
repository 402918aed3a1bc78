export type LanguagePack = Readonly<Record<string, string | Readonly<Record<string, string>>>>;
export type TextArgument = string | number;

let pack: Record<string, LanguagePack[string]> | undefined;
let hasMainPack = false;
const missingKeys = new Set<string>();

/** Puts each argument in turn into the next "{}" of the text. A "{}" that an argument brings along stays. */
export function fillPlaceholders(text: string, args: readonly TextArgument[]): string {
  let next = 0;
  return text.replaceAll("{}", (gap) => String(args[next++] ?? gap));
}

/** The texts that players read, by key. */
export const Language = {
  LANGUAGE: "zh_cn",

  /** Told once of each key that `getString` did not find. */
  onMissing: undefined as ((key: string) => void) | undefined,

  /** Keeps the first pack it is given. */
  init(texts: LanguagePack): void {
    if (!hasMainPack) pack = texts;
    hasMainPack = true;
  },

  /** The texts of features that start later. */
  add(texts: LanguagePack): void {
    pack = Object.assign(pack ?? {}, texts);
  },

  /** The login part's few texts, which serve until `init` brings them all. */
  initLogin(texts: LanguagePack): void {
    pack ??= texts;
  },

  /** The text with its "{}" filled. A key that the pack lacks is reported and gives the empty text. */
  getString(key: string, ...args: TextArgument[]): string {
    const text = Language.find(key, ...args);
    if (text === undefined && pack && !missingKeys.has(key)) {
      missingKeys.add(key);
      Language.onMissing?.(key);
    }
    return text ?? "";
  },

  /** Like `getString`, for keys that need not exist: gives nothing for those. */
  find(key: string, ...args: TextArgument[]): string | undefined {
    const text = pack?.[key];
    return typeof text === "string" ? fillPlaceholders(text, args) : undefined;
  },

  getStringByKey(key: string, subKey: string | number): string {
    const entry = pack?.[key];
    return typeof entry === "object" ? (entry[subKey] ?? "") : "";
  },
};
