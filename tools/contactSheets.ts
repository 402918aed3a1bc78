/*
 * Shows pictures in batches on a browser page as a captioned grid and saves a screenshot of each
 * batch. The same page serves for all sheets, its content being replaced each time.
 */
import { readFileSync } from "node:fs";
import { basename, join } from "node:path";
import { withPage } from "./browser/withPage";

export const SHEET_PREFIX = "_sheet-";

const COLUMNS = 5;
/**
 * Two full rows, thus 10 pictures.
 */
const PER_SHEET = 2 * COLUMNS;
const STYLE = `
  body { margin: 0; }
  main { display: inline-grid; grid-template-columns: repeat(${COLUMNS}, auto); padding: 4px; background: #11151f; }
  figure { width: 360px; margin: 4px; color: #dde3ee; font: 14px/24px sans-serif; text-align: center; }
  img { display: block; width: 100%; }`;

/** Lays pictures side by side under their names, to be looked over at a glance. Gives the files written. */
export async function writeContactSheets(pictures: readonly string[], folder: string): Promise<string[]> {
  // Returns before a page is opened for nothing.
  if (pictures.length === 0) return [];
  return withPage(async (page) => {
    const sheets: string[] = [];
    // 23 pictures give three sheets, with 10, 10 and 3 of them; the last slice simply ends early.
    // Sheets are numbered from 1.
    for (let first = 0; first < pictures.length; first += PER_SHEET) {
      const figures = pictures.slice(first, first + PER_SHEET).map(figure);
      const path = join(folder, `${SHEET_PREFIX}${sheets.length + 1}.png`);
      await page.setContent(`<style>${STYLE}</style><main>${figures.join("")}</main>`);
      await page.locator("main").screenshot({ path });
      sheets.push(path);
    }
    return sheets;
  });
}

function figure(file: string): string {
  // The picture is embedded in the markup, so the page has no file to fetch.
  const source = `data:image/png;base64,${readFileSync(file, "base64")}`;
  return `<figure><figcaption>${basename(file, ".png")}</figcaption><img src="${source}"></figure>`;
}
