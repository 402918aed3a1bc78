/*
 * Lets players feed the godwares of the palace seats and awaken their skills. Both requests check
 * the seat's switch, pay for the verdict that the rules give, and change the player's stored
 * record only after that. They end in announceGrowth, which pushes the records, recounts power and
 * tells the system that owns the card. The records count towards power through attributes, and
 * login sends them and mails gifts that are still due.
 */
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { arg, defineServerFeature, found, on, type Player } from "@sandbox/server/runtime";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { childSystem } from "@/child/model/childSystems";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { GodwarePush, type GodwareRecord, GodwareRequest } from "@/pvp/skyPalace/godware/protocol";
import {
  expOf,
  feedVerdict,
  godwareAttrs,
  godwareGrade,
  godwareRow,
  godwareSwitch,
  skillVerdict,
} from "@/pvp/skyPalace/godware/rules";
import { SEATS, Seat } from "@/pvp/skyPalace/palace";
import { CardAccount, pay, systemGrew } from "../../advance/shared/CardAccount";
import { countOf, giveConfigured } from "../../core/goods/inventory";
import { refreshPower } from "../../core/player/power";
import { ensureOpen } from "../../core/switches";
import { setStar } from "../../shikigami/shikigami";
import { giveOrMail, mailUnclaimed } from "../../social/mail/mail";
import { comparedPower } from "./comparedPower";
import { godwares } from "./godwares";
import { holderOf } from "./holders";

/** The systems whose card is a godware. The emperor's is a companion. */
const SYSTEMS: Partial<Record<Seat, CardSystem>> = {
  [Seat.War]: talismanSystem,
  [Seat.Mine]: wingSystem,
  [Seat.GuildWar]: artifactSystem,
  [Seat.GuildBoss]: childSystem,
  [Seat.Team]: phantomSystem,
};

/**
 * Stores the empty record before returning it, so that callers can change the result in place and
 * the change is kept.
 */
function godwareOf(player: Player, seat: Seat): GodwareRecord {
  const record = godwares.of(player)[seat] ?? { grade: 0, exp: 0, skill: 0 };
  godwares.of(player)[seat] = record;
  return record;
}

const tell = (player: Player): void => player.push(GodwarePush.godware, godwares.of(player));

/** Its card is worth what it gives by now. */
function announceGrowth(player: Player, seat: Seat): void {
  tell(player);
  refreshPower(player);
  // The emperor's seat has no entry, as its companion belongs to no card system; pushing and
  // recounting are enough there.
  const system = SYSTEMS[seat];
  if (system) systemGrew.emit(player, system);
}

/** Whoever first feeds a godware owns its look from then on. */
function grantLook(player: Player, seat: Seat, card: number): void {
  const system = SYSTEMS[seat];
  if (system) new CardAccount(player, system).raise("star", card);
  else setStar(player, card, 1);
}

/** The page of a godware's card has no place to claim its activation gift, so that comes by itself. */
function takeGift(player: Player, seat: Seat): GoodsAmount[] {
  const system = SYSTEMS[seat];
  const card = Number(godwareRow(seat)?.p3);
  // Without a system the account is undefined and the result is an empty list. A gift once taken
  // is no longer ok, so feeding and login can both ask without paying it twice.
  const account = system && new CardAccount(player, system);
  return account?.rules.gift(card).ok ? account.takeGift(card) : [];
}

function feed(player: Player, seat: Seat): void {
  ensureOpen(player, godwareSwitch(seat));
  const row = found(godwareRow(seat), "no such godware");
  const record = godwareOf(player, seat);
  // Payment comes before any growth, and the items paid are what expOf counts below. The verdict
  // knows the present points, so it takes no more food than fits.
  const items = pay(
    player,
    feedVerdict(row, record.exp, (tid) => countOf(player, tid)),
  );
  // Zero points mean never fed. This must be asked before the points are added below, or the look
  // would not be granted.
  if (record.exp === 0) grantLook(player, seat, Number(row.p3));
  giveOrMail(player, takeGift(player, seat), GoodsReason.Reward);
  record.exp = expOf(row, record.exp, items);
  // The grade is worked out anew from the total points: a first piece of food worth 10 brings the
  // total from 0 to 10, which is grade 1.
  record.grade = godwareGrade(row, record.exp);
  announceGrowth(player, seat);
}

function raiseSkill(player: Player, seat: Seat): void {
  ensureOpen(player, godwareSwitch(seat));
  const record = godwareOf(player, seat);
  const isHolder = holderOf(player.world, seat).id === player.id;
  // The seat and the power matter only at this moment. Nothing here lowers a skill, so whoever
  // loses the seat keeps what he has awakened.
  pay(player, skillVerdict(godwareRow(seat), record.skill, isHolder, comparedPower(player, seat)));
  record.skill++;
  announceGrowth(player, seat);
}

export default defineServerFeature({
  requests: [
    on(GodwareRequest.feed, [arg.oneOf(SEATS)], feed),
    on(GodwareRequest.raiseSkill, [arg.oneOf(SEATS)], raiseSkill),
  ],
  attributes(player) {
    // Object.entries turns the seats into strings, hence the Number below. A record whose seat has
    // no row adds nothing.
    const records = Object.entries(godwares.of(player));
    return [
      inOneRecord(
        records.flatMap(([seat, record]) => {
          const row = godwareRow(Number(seat));
          return row ? godwareAttrs(row, record) : [];
        }),
      ),
    ];
  },
  cardStars: { [UpgradeType.Godware]: (player, seat) => godwares.of(player)[seat as Seat]?.grade ?? 0 },
  onLogin(player) {
    tell(player);
    // A godware that was fed before its gift came by itself may be full, and take no more food.
    mailUnclaimed(
      player,
      SEATS.flatMap((seat) => takeGift(player, seat)),
    );
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GODWARE_GOODS"),
});
