import { type Player, playerRecord } from "@sandbox/server/runtime";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GodwareRecord } from "@/pvp/skyPalace/godware/protocol";
import { godwareAttrs, godwareCard, godwareRow } from "@/pvp/skyPalace/godware/rules";
import { SEATS, type Seat } from "@/pvp/skyPalace/palace";

export const godwares = playerRecord("godwares", (): Partial<Record<Seat, GodwareRecord>> => ({}));

/** What a card has from the godware whose look it is; nothing for any other card. */
export const attrsFromGodware = (player: Player, card: UpgradeTemp): MaybeAttrs[] =>
  SEATS.flatMap((seat) => {
    const row = godwareRow(seat);
    const record = godwares.of(player)[seat];
    return row && record && godwareCard(row) === card ? godwareAttrs(row, record) : [];
  });
