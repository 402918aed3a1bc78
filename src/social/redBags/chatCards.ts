/*
 * Gives the chat what it needs to show a red bag as a card and to react to taps on it. The line
 * holds just the bag's id, and the record is looked up at each call, so a card rebuilt on one of
 * the two events shows the current state.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { chargeGateSlot } from "@/core/player/charging";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { escapeMarkup } from "@/engine/text/markup";
import type { ChatVO } from "../chat/ChatVO";
import type { RedBagCard, RedBagCards } from "../chat/redBagCards";
import { RedBagKind, type RedBagRecord } from "./protocol";

const bagOf = ({ redBagId = 0 }: ChatVO) => App.rb.redbagInfo.getOneRedBagById(redBagId);

function givers({ type, name, pname = "" }: RedBagRecord): string[] {
  if (type !== RedBagKind.Couple) return [escapeMarkup(name)];
  return [name, pname].map((giver) => Language.getString("shikigami131", Color.D, escapeMarkup(giver)));
}

/** Red bags as the chat shows them. */
export const redBagCards: RedBagCards = {
  events: [GEvent.RED_BAG_UPDATE, GEvent.RED_BAG_OPEN_UPDATE],
  cardOf(line: ChatVO): RedBagCard | undefined {
    const bag = bagOf(line);
    const words = TemplateManager.getGoodsTempsById(bag?.iid ?? 0)?.desc;
    // An unfilled gate slot counts as closed, and then there is no card.
    if (!bag || words === undefined || !chargeGateSlot.get()?.isOpen()) return undefined;
    const names = givers(bag);
    // With the single name "ann", "{0} gives" becomes "ann gives"; "{1}" becomes empty text, since
    // only couples supply a second name.
    return {
      isOwn: bag.uid === App.playerVo.uid,
      isOpen: App.rb.isGetRedBag(bag.id),
      text: words.replace(/\{(\d)\}/g, (_, index: string) => names[Number(index)] ?? ""),
    };
  },
  open: (line: ChatVO): void => SwitchHelps.openRedBag(line.redBagId),
  canGrab: () => RedPointUtils.checkRedBagEnterRed(),
  openScreen: (): void => SwitchHelps.openRedBag(),
};
