import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { Registry } from "@/core/features/Registry";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { openByName } from "@/core/switches/SwitchHelps";
import { isShikigamiBound } from "@/role/personalize/rules";
import { FOUND_BY_OTHERS, TipsManager } from "@/widgets/items/TipsManager";
import { ACTIVATION, type ChatVO } from "./ChatVO";
import type { FamilyLogEntry } from "./text/familyLogText";
import { activatedGoods } from "./text/showText";

type LinkAction = (line: ChatVO) => void;

/** What a tap on the link of a line does, by the show kind (`jt`) of its record. */
export const chatLinks = new Registry<number, LinkAction>("links in chat lines");

/** The same for lines that show a piece, by its master type (`mt`; a title has 0). Any other piece opens as a card. */
export const chatShows = new Registry<number, LinkAction>("shown pieces in chat lines");

/** What a tap on an entry of the guild's log does, by the kind of event. */
export const familyLogLinks = new Registry<number, (entry: FamilyLogEntry) => void>("links in the guild's log");

export const clickFamilyItem = (entry: FamilyLogEntry): void => familyLogLinks.find(entry.jt ?? 0)?.(entry);

/** Opens the tip of the goods that the piece of a line is made of. A bound head has none, and is seen among the heads. */
export function showGoodsOf({ item }: ChatVO): void {
  const row = UpgradeTempCate.getTempByParams(item?.mt ?? 0, item?.st ?? 0, 1);
  const tid = Number.parseInt(row?.cost ?? "", 10);
  if (row && isShikigamiBound(row)) openByName("openHeadFrame");
  else if (tid) TipsManager.instance.show(new GoodsInfo(tid));
}

/** Opens the tip of goods that the news tell of. */
export function showNewsGoods(tid = 0): void {
  TipsManager.instance.show(new GoodsInfo(tid), false, FOUND_BY_OTHERS);
}

/** Follows the link of a line. */
export function clickShowItem(line: ChatVO): void {
  const { item } = line;
  if (!item) return;
  const action = chatLinks.find(item.jt ?? 0) ?? chatShows.find(item.mt ?? 0);
  // Most news say nothing of how far the piece has come, which its show would tell.
  if (item.op === ACTIVATION && item.mt && item.cap === undefined) showNewsGoods(activatedGoods(item));
  else if (action) action(line);
  else if (item.mt) void App.ui.showPopupByName("BaseTrumpShow", [line]);
}
