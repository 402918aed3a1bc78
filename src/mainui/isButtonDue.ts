import { App } from "@/core/App";
import { barRecord, type OpenBar, rowsOf } from "./barTables";

/** Whether the player has come far enough for a button, by its row in the bar's table. */
export function isButtonDue(bar: OpenBar, type: string): boolean {
  const { chapter, vip } = barRecord(rowsOf(bar)[type]);
  return App.playerVo.chapter >= chapter && App.playerVo.vip >= vip;
}
