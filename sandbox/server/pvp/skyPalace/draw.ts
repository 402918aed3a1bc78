/*
 * Shows the latest fine treasures won in the palace draw. Players' wins are stored in a world
 * record, while residents' wins are calculated from the clock whenever the list is sent. Both are
 * merged by time, and a new win by a player sends the list to whoever is online.
 */
import {
  defineServerFeature,
  MINUTE,
  on,
  type Player,
  SECOND,
  type World,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { parsePools } from "@/draw/shared/prizes";
import {
  type DrawnTreasure,
  PALACE_LUCK,
  PALACE_ODDS,
  PalaceDrawPush,
  TREASURES_UI_DATA,
} from "@/pvp/skyPalace/draw/protocol";
import { Seat, seatSwitch } from "@/pvp/skyPalace/palace";
import { giveConfigured, templateOf } from "../../core/goods/inventory";
import { drawn } from "../../draw/shared/draws";
import { residents } from "../../social/people/people";

const KEPT = 12;
const TREASURE_QUALITY = 6;
/** Residents draw too: one of them wins something fine every so often. */
const RESIDENT_WINS_EVERY = 47 * MINUTE;

const won = worldRecord("palaceTreasures", () => ({ list: [] as DrawnTreasure[] }));

/**
 * Nothing is stored: the same clock, residents and prizes give the same wins again. Without
 * residents or prizes the remainder is NaN, the lookup finds nothing and the list stays empty.
 */
function wonByResidents(world: World): DrawnTreasure[] {
  const [finest] = parsePools(TemplateManager.getConfigText(PALACE_ODDS));
  const prizes = previewGoods(finest?.preId);
  const people = residents(world);
  const latest = Math.floor(world.now / RESIDENT_WINS_EVERY);
  return sequence(KEPT).flatMap((back) => {
    const win = latest - back;
    // Steps of 11 spread the wins over the residents: among 20 of them, wins 1, 2 and 3 go to
    // places 11, 2 and 13.
    const lucky = people[(win * 11) % people.length];
    // Each round of prizes begins one further on, so that the niches' columns don't repeat them.
    const prize = prizes[(win + Math.floor(win / prizes.length)) % prizes.length];
    return lucky && prize ? { ...prize, name: lucky.name, time: Math.floor((win * RESIDENT_WINS_EVERY) / SECOND) } : [];
  });
}

function tell(player: Player): void {
  const { world } = player;
  // Spreads into a new array, so that sorting leaves the stored list in its own order.
  const all = [...won.of(world).list, ...wonByResidents(world)];
  player.push(PalaceDrawPush.treasures, all.sort((a, b) => b.time - a.time).slice(0, KEPT));
}

export default defineServerFeature({
  requests: [on(CommonRequest.uiData, [TREASURES_UI_DATA], tell)],
  draws: { [PALACE_LUCK]: { switchId: seatSwitch(Seat.Emperor) } },
  listeners: [
    when(drawn, (player, type, prizes) => {
      if (type !== PALACE_LUCK) return;
      const treasures = prizes.filter(({ tid }) => templateOf(tid).qua >= TREASURE_QUALITY);
      if (treasures.length === 0) return;
      const { list } = won.of(player.world);
      // Newest first, so that the splice below cuts off the oldest beyond the twelfth. Both change
      // the record's own array in place.
      list.unshift(...treasures.map(({ tid, count }) => ({ name: player.name, tid, count, time: player.second })));
      list.splice(KEPT);
      for (const other of player.world.onlinePlayers()) tell(other);
    }),
  ],
  onLogin: tell,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_PALACE_GOODS"),
});
