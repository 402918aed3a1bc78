import { App } from "@/core/App";
import { Registry } from "@/core/features/Registry";
import type { ChatVO } from "./ChatVO";

type LinkAction = (line: ChatVO) => void;

/** What a tap on the link of a line does, by the show kind (`jt`) of its record. */
export const chatLinks = new Registry<number, LinkAction>("links in chat lines");

/** The same for lines that show a piece, by its master type (`mt`). Any other piece opens as a card. */
export const chatShows = new Registry<number, LinkAction>("shown pieces in chat lines");

/** Follows the link of a line. */
export function clickShowItem(line: ChatVO): void {
  const { item } = line;
  if (!item) return;
  const action = chatLinks.find(item.jt ?? 0) ?? chatShows.find(item.mt ?? 0);
  if (action) action(line);
  else if (item.mt) void App.ui.showPopupByName("BaseTrumpShow", [line]);
}
