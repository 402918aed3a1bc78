/*
 * Turns the registered links of a page into round buttons in a host group, in the order in which
 * they are listed. Each button opens its link on a tap, and its visibility and red dot are worked
 * out again on the link's events.
 */
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { Group } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { roundButton } from "@/widgets/theme";
import type { CardManager } from "../../CardManager";
import { linksOn, type PageLink, type PageName } from "../../pageLinks";

const DISC_CENTRE = { x: 36, y: 32 } as const;

/** Puts the buttons that other features have registered for a page into `host`, and keeps them up to date. */
export function addPageLinks(host: Group, page: PageName, cards: CardManager): void {
  for (const [name, link] of linksOn(page, cards)) addPageLink(host, name, link, cards);
}

export function addPageLink(host: Group, name: string, link: PageLink, cards: CardManager): void {
  const button = host.addChild(roundButton(link.picture, link.label, { name }));
  // The effect is chosen once, here; `refresh` does not look at it again.
  const key = link.effect?.(cards);
  if (key) button.addChild(loopingEffect({ ...DISC_CENTRE, includeInLayout: false, key }));
  const refresh = () => {
    button.visible = link.shown(cards);
    showRedPoint(button, link.redDot?.(cards) ?? false);
  };
  button.on("tap", () => link.open(cards));
  listenWhileAlive(button, link.events ?? [], refresh);
  // Sets the first state; a link without events keeps it.
  refresh();
}
