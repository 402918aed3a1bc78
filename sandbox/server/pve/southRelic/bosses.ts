/*
 * Handles what a player does with the bosses of the south relic season: summoning, choosing,
 * fighting, sweeping, calling for help and claiming a share. The bosses belong to the world and
 * are shared, while the session remembers which one the player has chosen and the damage of his
 * present fight. A boss has to be chosen before the fight, since the mode finds it by that choice.
 * Damage goes into the boss's ranking, from which the shares are worked out when they are claimed,
 * or mailed after the season.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  SECOND,
  sessionMemory,
  type World,
  when,
} from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { CampType } from "@/pve/campaign/camps";
import { RELIC_SWITCH, RelicDeed, RelicOp, SouthRelicPush, SouthRelicRequest } from "@/pve/southRelic/protocol";
import { bossRewards, FIGHT_SECONDS, summonCost, themeBuff, withExtraCoins } from "@/pve/southRelic/rules";
import { ChatType } from "@/social/chat/ChatType";
import { MapOutcome } from "@/world/map/protocol";
import { starOf } from "../../advance/shared/cards";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { bossesBeaten } from "../../battle/bossRoom/fight";
import { fightOf, rankingOf } from "../../battle/bossRoom/Room";
import { giveFightBuffs } from "../../battle/fightBuffs";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf } from "../../core/player/profile";
import { ensureOpen } from "../../core/switches";
import { ensurePosition } from "../../guild/guilds";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { cardOf, isResident, personById } from "../../social/people/people";
import { mapLeft, refuseEntry, refuseLateEntry } from "../../world/maps";
import { countDeed } from "./activities";
import { buyChallenge, obstacleOf, refundChallenge, relicRecordOf, spendChallenge } from "./challenges";
import {
  awaitHelp,
  bosses,
  call,
  callOthers,
  crewOf,
  forgetPaid,
  isAlive,
  isFought,
  isPaying,
  lifeOf,
  payeesOf,
  type RelicBoss,
  relicTimers,
  send,
  standing,
  strike,
  tell,
  tempOf,
  woundsOf,
} from "./relicBosses";
import { ensureSeason, seasonNow } from "./season";

const CALL_FOR_HELP = 1;

/** The boss that the player has chosen, and the damage of the present fight. */
const chosen = sessionMemory(() => ({ boss: 0, damage: 0 }));

/**
 * May find nothing, for instance when the boss has been deleted since it was chosen, so the
 * callers check.
 */
const bossFor = (player: Player): RelicBoss | undefined => bosses.get(player.world, chosen.of(player).boss);

const mode: BossMode = {
  shared: true,
  // The crew's id comes from the boss, so all who have chosen the same one are brought together.
  crew: (player) => ({ id: crewOf(chosen.of(player).boss), helpers: [] }),
  timeLimit: FIGHT_SECONDS * SECOND,
  hasMeter: true,
  admit(player) {
    const season = seasonNow(player.world) ?? refuseEntry("no season runs");
    const boss = bossFor(player);
    if (!boss || !isAlive(boss)) refuseLateEntry("the boss is gone");
    const obstacle = obstacleOf(player);
    if (obstacle) refuseEntry(obstacle);
    // Stands after all the refusals, so whoever is turned away loses no challenge and no deed is
    // counted.
    spendChallenge(player);
    countDeed(player, RelicDeed.Fight);
    // The choice outlives a fight, so the damage of the last one has to be cleared here.
    chosen.of(player).damage = 0;
    const buff = themeBuff(season.season.theme);
    if (buff) giveFightBuffs(player, [buff]);
  },
  boss(player) {
    const boss = bossFor(player);
    return boss && tempOf(boss);
  },
  // Lets a fight begin with the damage that earlier ones have done to the same boss.
  wounds(player) {
    const boss = bossFor(player);
    return boss ? woundsOf(boss) : 0;
  },
  hurt(player, damage) {
    const boss = bossFor(player);
    if (!boss || !isAlive(boss)) return;
    const fight = chosen.of(player);
    const { best } = relicRecordOf(player);
    fight.damage += damage;
    // Compares the sum of this fight, not the single blow. With a best of 400, blows of 300 and
    // 200 leave it at 400 and then raise it to 500. It is kept by owner and not by boss, so it
    // still serves for a sweep of the owner's next boss.
    best[boss.owner] = Math.max(best[boss.owner] ?? 0, fight.damage);
    strike(boss, player, damage);
  },
  // Whoever has fought it is paid from the list.
  rewards: () => [],
  refund: refundChallenge,
  settle(player) {
    tell(player.world);
  },
};

/** Does what the player's best fight against this owner's bosses did, without another fight. */
function sweep(player: Player, id: number): void {
  ensureSeason(player);
  const boss = bosses.get(player.world, id);
  // The reasons are tried in order: the boss is gone, then the player's own obstacle, and last
  // that somebody is fighting it. They go out as a push for the sweep, and nothing is spent.
  const refusal = !boss || !isAlive(boss) ? "southrelic26" : obstacleOf(player);
  if (!boss || refusal || isFought(player.world, boss)) {
    player.push(SouthRelicPush.sweepError, { tip: refusal ?? "southrelic_fought" });
    return;
  }
  const damage = relicRecordOf(player).best[boss.owner] ?? 0;
  ensure(damage > 0, "never fought");
  spendChallenge(player);
  countDeed(player, RelicDeed.Fight);
  // Taken before the strike, so that the push can report by how much the wounds have really grown.
  const before = woundsOf(boss);
  strike(boss, player, damage);
  const { hp: nhp, mhp } = lifeOf(boss);
  player.push(SouthRelicPush.sweep, {
    stype: TemplateManager.getRow("maptemp", boss.mapId)?.type ?? CampType.SouthRelic,
    r: nhp > 0 ? MapOutcome.Loss : MapOutcome.Win,
    damage: woundsOf(boss) - before,
    nhp,
    mhp,
    grade: boss.grade,
    ...(nhp <= 0 && { lase_player: cardOf(player) }),
  });
  // There is no fight to report this victory, so the sweep does it.
  if (nhp <= 0) bossesBeaten.emit(player, 1);
  tell(player.world);
}

function summon(player: Player): void {
  ensureOpen(player, RELIC_SWITCH);
  const season = ensureSeason(player);
  // A fallen boss still counts until its owner has claimed his share, so he can't summon the next
  // one before that.
  const owns = bosses.all(player.world).some((boss) => boss.owner === player.id && !boss.claimed.includes(player.id));
  ensure(!owns, "has a boss already");
  charge(player, summonCost(), GoodsReason.Use);
  call(season, player, relicRecordOf(player).grade, profileOf(player).chapter);
  countDeed(player, RelicDeed.Summon);
  tell(player.world);
}

/** Looks at the bosses, and may choose one to fight. A fight that is on stays with its boss. */
function look(player: Player, boss: number | null): void {
  ensureOpen(player, RELIC_SWITCH);
  callOthers(player.world, ensureSeason(player), profileOf(player).chapter);
  // The mode looks the boss up again with each blow, so a new choice in mid-fight would turn the
  // damage on another boss. Neither null nor 0 chooses anything.
  if (boss && !fightOf(player)) chosen.of(player).boss = boss;
  send(player);
}

function shareOf(boss: RelicBoss, player: Player): GoodsAmount[] {
  // Adds up the rates of those star cards that the player holds; the sum raises the coins of his
  // share.
  const bonus = sumOf(boss.stars, (star) => (starOf(player, star) > 0 ? star.rate : 0));
  // The first in the ranking has place 1. Whoever is not in it gets 0, since the search gives -1.
  const place = rankingOf(boss).indexOf(player.id) + 1;
  return withExtraCoins(bossRewards(boss.event, place, boss.grade, boss.owner === player.id), bonus);
}

function claim(player: Player, id: number): void {
  const boss = bosses.get(player.world, id);
  if (!boss || !isPaying(boss, player)) refuseWithTip("funny2");
  // Marked before the boss is checked for being paid off, so that this player counts among those
  // who have had their share.
  boss.claimed.push(player.id);
  giveOrMail(player, shareOf(boss, player), GoodsReason.Reward);
  forgetPaid(player.world, boss);
  send(player);
}

function callForHelp(player: Player): void {
  const { world } = player;
  const record = relicRecordOf(player);
  const now = player.second;
  const boss = standing(world).find(({ owner }) => owner === player.id) ?? refuseWithTip("southrelic50");
  ensurePosition(player);
  ensure(now >= record.helped + StaticData.SOUTH_RELIC_CD, "too soon after the last call");
  // Set only after all the checks, so a refused call does not start the wait anew.
  record.helped = now;
  const room = roomOf(player, ChatType.CHANNEL_13);
  // Without a room the line in the chat is left out, but help is still awaited.
  if (room) {
    const line = { ...senderOf(player), op: ChatType.CHANNEL_13, ac: CALL_FOR_HELP, bossLv: boss.grade };
    sayIn(world, room, line);
  }
  awaitHelp(world, boss);
  send(player);
}

/** After a season, its fallen bosses mail what they still owe. Those that stand leave by themselves, and end their fights. */
function settle(world: World): void {
  // Undefined between seasons, so that every fallen boss then counts as one of the past.
  const season = seasonNow(world)?.key;
  for (const boss of bosses.all(world).filter((each) => each.season !== season && !isAlive(each))) {
    for (const person of payeesOf(boss).map((id) => personById(world, id))) {
      // Residents get no mail, and neither does anybody to whom the boss owes nothing more.
      if (isResident(person) || !isPaying(boss, person)) continue;
      const goods = shareOf(boss, person);
      if (goods.length > 0) sendMail(person, { key: "south_relic_share", goods });
    }
    // Deleted once its mails are out, so the next day can't pay it again. The loop runs over a
    // filtered copy, which the deletion does not disturb.
    bosses.delete(world, boss.id);
  }
}

const { act, sweep: sweepRequest } = SouthRelicRequest;
/**
 * Wraps the actions that need nothing but the player. The state is sent before the commit and so
 * shows what the action has changed.
 */
const bossAct = (op: number, handle: (player: Player) => void) =>
  on(act, [op, null, null, arg.count, null], (player) => {
    handle(player);
    player.beforeCommit(send);
  });

export default defineServerFeature({
  bossModes: { [CampType.SouthRelic]: mode, [CampType.SouthRelic2]: mode },
  timers: relicTimers,
  requests: [
    bossAct(RelicOp.Summon, summon),
    bossAct(RelicOp.Buy, (player) => {
      // Challenges are sold only while a season runs.
      ensureSeason(player);
      buyChallenge(player);
    }),
    bossAct(RelicOp.Help, callForHelp),
    on(act, [RelicOp.Ask, null, null, arg.count, arg.nullable(arg.count)], (player, _op, _2, _3, _tier, boss) =>
      look(player, boss),
    ),
    on(act, [RelicOp.Claim, null, null, arg.count, arg.count], (player, _op, _2, _3, _tier, boss) =>
      claim(player, boss),
    ),
    on(sweepRequest, [arg.count, null, null, null], sweep),
  ],
  listeners: [
    when(mapLeft, (player, map) => {
      // The map may be missing. For the two relic types, the bosses are told to the world again
      // when somebody leaves.
      if (map?.type === CampType.SouthRelic || map?.type === CampType.SouthRelic2) tell(player.world);
    }),
  ],
  onWorldNewDay: settle,
  onNewDay: send,
  onLogin: send,
  onClockSet: send,
});
