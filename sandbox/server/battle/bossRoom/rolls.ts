import type { Player, World } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { PushId } from "@/core/net/messages";
import { inPercent } from "@/core/utils/shares";
import type { RollEntry } from "@/world/map/protocol";
import { giveOrMail } from "../../social/mail/mail";
import { isResident, personById } from "../../social/people/people";
import type { BossMode } from "./BossMode";
import { fightOf, type RoomBoss } from "./Room";

const HIGHEST_ROLL = 100;

/** Everybody who has hurt the boss rolls for a prize, and the highest has it. Of equals, the first. `luck` counts the rolls. */
function rollFor(
  world: World,
  boss: RoomBoss,
  id: PushId<RollEntry[]>,
  prize: readonly GoodsAmount[],
  luck?: number,
): void {
  const entries = Object.keys(boss.damage).map((key): RollEntry => {
    const uid = Number(key);
    return { uid, name: personById(world, uid).name, point: 1 + world.randomBelow(HIGHEST_ROLL), luck };
  });
  entries.sort((a, b) => b.point - a.point);
  for (const [place, { uid }] of entries.entries()) {
    const person = personById(world, uid);
    if (isResident(person)) continue;
    if (place === 0) giveOrMail(person, prize, reasonFor(person, boss));
    person.push(id, entries);
  }
}

/** At the boss's side, the list of the rolls shows the prize too, and a reward box would hide that list. */
const reasonFor = (winner: Player, boss: RoomBoss): GoodsReason =>
  fightOf(winner)?.room.bosses.includes(boss) ? GoodsReason.Quiet : GoodsReason.Reward;

/** Rolls for each mark that the boss's life has fallen to. Without marks, it has to fall itself. */
export function rollForBoss(world: World, { roll }: BossMode, boss: RoomBoss): void {
  if (!roll) return;
  const marks = roll.marks?.() ?? [0];
  const percent = inPercent(boss.life, boss.attr.hp);
  for (let mark = marks[boss.rolls]; mark !== undefined && percent <= mark; mark = marks[boss.rolls]) {
    boss.rolls++;
    rollFor(world, boss, roll.id, roll.prize(boss.temp), roll.marks && boss.rolls);
  }
}
