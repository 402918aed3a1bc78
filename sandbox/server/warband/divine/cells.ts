import { type Player, playerRecord } from "@sandbox/server/runtime";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { EVENT_OPEN } from "@/pve/events/protocol";
import { allPositions, eventsAt } from "@/warband/divine/positions";
import { EXPEDITION_BOSS } from "@/warband/divine/protocol";
import { sendAllEvents, storeEvent, triggerEvents } from "../../pve/events";
import { sendMail } from "../../social/mail/mail";

/** The mine to which the player has sent somebody; 0 for none. */
export const mines = playerRecord("divineMine", () => ({ meid: 0 }));

/** The finds of the lines up to there: what is no boss is each player's own. */
const findsUpTo = (layer: number): TriggerEventTemp[] =>
  allPositions()
    .filter((position) => position <= layer)
    .flatMap(eventsAt)
    .flatMap((id) => TemplateManager.getTriggEventTempById(id) ?? [])
    .filter(({ type }) => type !== EXPEDITION_BOSS);

/** Each can be taken once in a season, whatever band the player is in. */
export function openFinds(player: Player, layer: number): void {
  const records = triggerEvents.of(player);
  for (const { id } of findsUpTo(layer)) if (!records[id]) storeEvent(player, id, { state: EVENT_OPEN });
}

/** At a season's end all lies as it did before. What a mine was going to yield comes by mail. */
export function closeFinds(player: Player): void {
  const records = triggerEvents.of(player);
  const { meid } = mines.of(player);
  const mine = TemplateManager.getTriggEventTempById(meid);
  if (mine) sendMail(player, { key: "divine_mine", goods: parseGoodsList(mine.reward) });
  mines.of(player).meid = 0;
  for (const { id } of findsUpTo(Number.POSITIVE_INFINITY)) delete records[id];
  sendAllEvents(player);
}
