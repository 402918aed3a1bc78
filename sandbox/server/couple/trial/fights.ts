import { ensure, found, type Player, playerRecord, SECOND } from "@sandbox/server/runtime";
import { type BossTemp, bossLife } from "@/battle/room/rules";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TRIAL_CAMP, TRIAL_SECONDS, TRIAL_TICKET, TrialOp, TrialPush } from "@/couple/trial/protocol";
import { fallKey, fightKey, trialCamps } from "@/couple/trial/rules";
import type { CampTemp } from "@/pve/campaign/camps";
import { MapOutcome } from "@/world/map/protocol";
import type { MapTemp } from "@/world/map/rules";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { fightOf } from "../../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../../battle/floorCamp";
import { forgive } from "../../battle/forgive";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { giveOrMail } from "../../social/mail/mail";
import { powerForFoe } from "../../social/people/progress";
import { refuseEntry } from "../../world/maps";
import { coupleOf, inCouple, playersOf } from "../couples";
import { coupleCrew } from "../crew";
import { guardAt, type Ordeal, ordealOf, stateOf, tellBoth } from "./ordeals";

const TICKET: GoodsAmount = { tid: TRIAL_TICKET, count: 1 };

/** The boss whose fight the player has paid for and not ended, or 0, and what it had lost before. */
const paidFight = playerRecord("coupleTrialFight", () => ({ mapId: 0, wounds: 0 }));

/** Whether the couple still faces this guard. It may have fallen meanwhile, or another week begun. */
const isFaced = ({ id }: BossTemp, mapId: number, { fallen }: Ordeal): boolean =>
  id === guardAt(campOfMap(mapId), fallen + 1).id;

function fell(ordeal: Ordeal): void {
  ordeal.fallen++;
  ordeal.wounds = 0;
  ordeal.best = Math.max(ordeal.best, ordeal.fallen);
}

export const trialMode: BossMode = {
  shared: true,
  hasMeter: true,
  crew: coupleCrew,
  timeLimit: TRIAL_SECONDS * SECOND,
  admit(player, mapId) {
    if (!coupleOf(player) || !isCampOpen(player, campOfMap(mapId))) refuseEntry("not open to this player");
    charge(player, [TICKET], GoodsReason.Use);
    const { wounds } = ordealOf(player.world, inCouple(player), mapId);
    Object.assign(paidFight.of(player), { mapId, wounds });
  },
  boss: (player, mapId) => guardAt(campOfMap(mapId), ordealOf(player.world, inCouple(player), mapId).fallen + 1),
  wounds: (player, mapId) => ordealOf(player.world, inCouple(player), mapId).wounds,
  hurt(player, _damage, { mapId, bosses: [boss] }) {
    const couple = coupleOf(player);
    // A partner may have parted from the player in the middle of the fight.
    if (!couple || !boss?.life) return;
    const ordeal = ordealOf(player.world, couple, mapId);
    if (!isFaced(boss.temp, mapId, ordeal)) return;
    ordeal.wounds = boss.attr.hp - boss.life;
    // It counts as their best even if he walks away.
    ordeal.dmg = Math.max(ordeal.dmg, ordeal.wounds - paidFight.of(player).wounds);
  },
  rewards: (_player, { mapId, won }) => awardsFor(campOfMap(mapId), won),
  settle(player, { mapId, boss, won, life }) {
    const before = paidFight.of(player).wounds;
    paidFight.reset(player);
    const couple = coupleOf(player);
    if (!couple) return;
    const ordeal = ordealOf(player.world, couple, mapId);
    const wounds = bossLife(boss) - life;
    ordeal.dmg = Math.max(ordeal.dmg, wounds - before);
    // Both hear of the same fall.
    const isCurrent = isFaced(boss, mapId, ordeal);
    if (isCurrent && won) fell(ordeal);
    else if (isCurrent) ordeal.wounds = wounds;
    tellBoth(player.world, couple);
  },
};

/** Whoever walks away has what a lost fight brings, and whoever has lost his link his ticket, once a day. */
export function endPaidFight(player: Player, _map: MapTemp | undefined, hasLostLink: boolean): void {
  const { mapId } = paidFight.of(player);
  if (!mapId) return;
  paidFight.reset(player);
  const isForgiven = hasLostLink && forgive(player, "coupleTrial");
  giveOrMail(player, isForgiven ? [TICKET] : awardsFor(campOfMap(mapId), false), GoodsReason.Reward);
  const couple = coupleOf(player);
  if (couple) tellBoth(player.world, couple);
}

const awardsFor = (camp: CampTemp, won: boolean) =>
  mergeGoods([...previewGoods(fightKey(camp)), ...(won ? previewGoods(fallKey(camp)) : [])]);

/** A fight that both know the end of: the best one again, or a floor that has fallen before. */
export function settleFight(player: Player, op: number, mapId: number): void {
  const { world } = player;
  const couple = inCouple(player);
  const camp = found(
    trialCamps().find((each) => each.mapid === mapId),
    "no boss of the trial",
  );
  ensure(isCampOpen(player, camp), "the boss is closed");
  // Their fight would undo what this one does to the boss.
  if (playersOf(world, couple).some((each) => fightOf(each)?.room.mapId === mapId)) refuseWithTip("cp_trial_busy");
  const ordeal = ordealOf(world, couple, mapId);
  const { floor, hp, mhp } = stateOf(world, couple, camp);
  ensure(op === TrialOp.Sweep ? floor <= ordeal.best : ordeal.dmg > 0, "never done before");
  charge(player, [TICKET], GoodsReason.Use);

  const damage = op === TrialOp.Sweep ? hp : Math.min(hp, ordeal.dmg);
  const won = damage === hp;
  if (won) {
    fell(ordeal);
    bossesBeaten.emit(player, 1);
  } else {
    ordeal.wounds += damage;
  }
  const awards = awardsFor(camp, won);
  giveOrMail(player, awards, GoodsReason.Quiet);
  const nh = hp - damage;
  const guard = guardAt(camp, floor);
  player.push(TrialPush.duel, {
    mh: hp,
    h: mhp,
    nh,
    bc: powerForFoe(guard.chapter),
    bh: guard.head,
    bn: guard.name,
    result: { stype: TRIAL_CAMP, r: MapOutcome.Win, awards, damage, nhp: nh, mhp },
  });
  tellBoth(world, couple);
}
