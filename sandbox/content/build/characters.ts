import { readFileSync } from "node:fs";
import { join } from "node:path";
import { times } from "../art/svg";
import { listModules } from "./files";

/** The texts written in the client's code, by when they can first be shown. */
export interface CodeTexts {
  login: string[];
  /** Over the map, before the second wave has come. */
  main: string[];
  later: string[];
}

/** Random names for a new role are written in `core/utils`. */
const LOGIN_MODULES = /^(login\/|core\/host\/|core\/utils\/StringConst|main\/entry)/;
/** The other lower layers write Chinese only into the log. */
const MAP_MODULES = /^(engine\/text|core\/utils|core\/attributes|widgets\/numbers|world|battle)\//;
const STRING_LITERAL = /"(?:[^"\\\n]|\\.)*"|`(?:[^`\\]|\\.)*`/g;
const NON_ASCII = /[^\0-~]/;

export const PRINTABLE_ASCII = String.fromCharCode(...times(95, (index) => 32 + index));

/** Each text once and in a fixed order, so that moving code changes nothing. Those of the login alone are soon read. */
export function readCodeTexts(clientFolder: string, part?: "login"): CodeTexts {
  const [login, main, later] = [new Set<string>(), new Set<string>(), new Set<string>()];
  for (const path of listModules(clientFolder)) {
    const isLogin = LOGIN_MODULES.test(path);
    if (part === "login" && !isLogin) continue;
    const code = readFileSync(join(clientFolder, path), "utf8");
    if (!NON_ASCII.test(code)) continue;
    for (const text of code.match(STRING_LITERAL) ?? []) {
      if (isLogin) login.add(text);
      // By then every face has its ASCII.
      else if (NON_ASCII.test(text)) (MAP_MODULES.test(path) ? main : later).add(text);
    }
  }
  return { login: [...login].sort(), main: [...main].sort(), later: [...later].sort() };
}

/** Every text at any depth of a JSON value. */
export function stringsIn(value: unknown): string[] {
  if (typeof value === "string") return [value];
  return typeof value === "object" && value !== null ? Object.values(value).flatMap(stringsIn) : [];
}

/** Each character once, in a fixed order, leaving out those of `except`. */
export function distinctCharacters(texts: readonly string[], except = ""): string {
  const characters = new Set(texts.join(""));
  for (const character of except) characters.delete(character);
  return [...characters].sort().join("");
}

/** The punctuation and the 3,755 everyday characters of the national standard GB 2312. */
export function commonCharacters(): string {
  return standardRows(1, 1) + standardRows(3, 3) + standardRows(16, 55);
}

/** A contiguous range of characters, and those of the given ones that lie in it. */
export interface Slice {
  characters: string;
  range: string;
}

/** Cuts characters into slices of about the same size, in the order of their codes. */
export function inSlices(characters: string, count: number): Slice[] {
  const sorted = [...characters].sort();
  const size = Math.ceil(sorted.length / count);
  const codeAt = (index: number) => sorted[index]?.codePointAt(0) ?? 0x10000;
  return times(Math.ceil(sorted.length / size), (index) => {
    const [start, end] = [index * size, (index + 1) * size];
    const range = `U+${codeAt(start).toString(16)}-${(codeAt(end) - 1).toString(16)}`;
    return { characters: sorted.slice(start, end).join(""), range };
  });
}

function standardRows(first: number, last: number): string {
  const [firstByte, cellsPerRow] = [0xa0, 94];
  const row = (number: number) => times(cellsPerRow, (cell) => [firstByte + number, firstByte + 1 + cell]);
  const bytes = times(last - first + 1, (index) => row(first + index)).flat(2);
  return new TextDecoder("gbk").decode(new Uint8Array(bytes)).replace(/[\p{Co}\ufffd]/gu, "");
}
