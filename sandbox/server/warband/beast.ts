/*
 * Keeps one beast for each war band: members feed it to raise its grade, points light the stars of
 * its skins for a number of days, and its bonuses and attributes reach the members. Points that a
 * player gains are poured into the band's store before the commit, and a resident captain spends
 * them at once, while a player who leads does so by request. Changes to the beast are pushed to
 * the members online, each push joining the shared record with the player's own list of claimed
 * rewards.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  SECOND,
  type World,
  when,
} from "@sandbox/server/runtime";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { UpgradeTemp } from "@/core/config/rows";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  BEAST_EXP,
  BeastEffect,
  beastBonus,
  beastRow,
  canLightStar,
  getBattleTeamEudemonUpExp,
  gradeRewardKey,
  SKIN_POINT,
  skinDays,
  skinRow,
  skinRows,
  skinStar,
  starCost,
} from "@/warband/beast/rules";
import { BandDeed, BandNews } from "@/warband/model/news";
import { BandOp, BandPush, BandRequest, type BeastRecord } from "@/warband/model/protocol";
import { BAND_GRADE_CONDITION, BandSwitch, BEAST_GRADE_CONDITION, gradeForMerit } from "@/warband/model/rules";
import { charge, countOf, goodsGained } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { giveOrMail, type Letter } from "../social/mail/mail";
import { isResident, type Person } from "../social/people/people";
import {
  type Band,
  bandChanged,
  bandOf,
  bandRecord,
  captainOf,
  ensureBand,
  ensureCaptain,
  onlineMembers,
} from "./bands";
import { reachDeed, tellBandNews } from "./records";

/**
 * The part of the pushed record that the band shares. The claimed grades are left out because they
 * differ from member to member.
 */
type BandBeast = Required<Omit<BeastRecord, "got">>;

const beasts = bandRecord("warBandBeast", gradesLeft, (): BandBeast => ({ grade: 0, sic: 0, ext: {}, ggs: 0 }));
/** The grades whose reward the player has taken, in whatever band. */
const rewards = playerRecord("warBandBeastRewards", () => ({ got: [] as number[] }));

/** The share that the beast of the person's band adds to an effect. */
export function beastBonusOf(person: Person, effect: number, drawType?: number): number {
  const { world } = person;
  const band = bandOf(person);
  // The current second is passed along, so a skin that has run out stops counting at the next
  // reading, with no timer to clear it.
  return band ? beastBonus(beasts.of(world, band), world.second, effect, drawType) : 0;
}

function sendBeast(player: Player): void {
  const band = bandOf(player);
  // Without a band a blank beast is sent, so that the client does not go on showing that of the
  // band just left.
  const beast = band ? beasts.of(player.world, band) : { grade: 0, sic: 0, ext: {}, ggs: 0 };
  player.push(BandPush.beast, { ...beast, got: rewards.of(player).got });
}

function tellBeast(world: World, band: Band): void {
  // Each push is built when sendBeast runs, not here. Changes made after this call but before the
  // commit are therefore still included, which lightForBand relies on.
  for (const member of onlineMembers(world, band)) member.beforeCommit(sendBeast);
}

/** Whichever member has the food raises the beast for all. */
function raise(player: Player): void {
  ensureOpen(player, BandSwitch.Beast);
  const { world } = player;
  const band = ensureBand(player);
  const beast = beasts.of(world, band);
  const row = found(beastRow(), "no beast");
  ensure(beast.grade < row.maxgrade, "fully grown");
  // Raised before the charge because the price is that of the grade to be reached: the first
  // feeding costs what grade 1 asks. If the charge is refused, the grade must not stay raised;
  // bands.test.ts checks this with a second feeding.
  beast.grade++;
  charge(player, [{ tid: BEAST_EXP, count: getBattleTeamEudemonUpExp(beast.grade, row) }], GoodsReason.Upgrade);
  tellBandNews(world, band, BandNews.BeastRaised, player.name, beast.grade);
  reachDeed(world, band, BandDeed.BeastGrade, beast.grade);
  tellBeast(world, band);
  // The attributes of every member depend on the grade, so the power of those online is worked out
  // anew.
  for (const member of onlineMembers(world, band)) refreshPower(member);
}

/** Each star also lets the skin stay longer. */
function lightStar(world: World, band: Band, row: UpgradeTemp): void {
  const { sonType: skin } = row;
  const beast = beasts.of(world, band);
  ensure(canLightStar(beast, row, world.second), "all stars are lit, or not enough points");
  // Read before the record is changed, as both the new end and the new count start from it.
  const star = skinStar(beast, skin, world.second);
  beast.sic -= starCost(row);
  // A skin that still runs is prolonged from its end, any other starts now. With a star worth 7
  // days, a skin with 3 days left would run for 10.
  const from = star > 0 ? (beast.ext[skin]?.e ?? 0) : world.second;
  beast.ext[skin] = { s: star + 1, e: from + (skinDays(row) * DAY) / SECOND };
  tellBeast(world, band);
}

function raiseSkin(player: Player, skin: number): void {
  ensureOpen(player, BandSwitch.Beast);
  // The captain is checked before the skin is looked up, so another member gets the tip even for
  // an unknown skin.
  lightStar(player.world, ensureCaptain(player), found(skinRow(skin), "no such skin"));
}

/** A resident who leads spends the points as they come, on one skin after the other, and shows the latest. */
function lightForBand(world: World, band: Band): void {
  if (!isResident(captainOf(world, band))) return;
  const beast = beasts.of(world, band);
  // Searched afresh after each star, since points and stars have changed. The first fitting row
  // wins, so one skin is continued for as long as it can take a star.
  const next = () => skinRows().find((row) => canLightStar(beast, row, world.second));
  for (let row = next(); row; row = next()) {
    lightStar(world, band, row);
    // Set after lightStar has already asked for the push; it arrives in time because the push is
    // put off until the commit.
    beast.ggs = row.sonType;
  }
}

function wearSkin(player: Player, skin: number): void {
  const band = ensureCaptain(player);
  const beast = beasts.of(player.world, band);
  // Zero stands for no skin and needs no star. A skin that has run out is refused like one never
  // lit.
  ensure(skin === 0 || skinStar(beast, skin, player.second) > 0, "the band lacks this skin");
  beast.ggs = skin;
  tellBeast(player.world, band);
}

/** The grades that the beast has reached and whose reward the player has not taken. */
function gradesDue(player: Player): number[] {
  const { got } = rewards.of(player);
  // With a beast of grade 3 and grade 1 already taken, this gives 2 and 3. In a new band only
  // grades not taken elsewhere are due.
  return sequence(ownGrade(player), 1).filter((grade) => !got.includes(grade));
}

function gradesLeft(player: Player): Letter[] {
  const grades = gradesDue(player);
  // Marked as taken here, so they cannot be claimed again in the next band. The grades are found
  // through the membership, which strike deletes only after payLeaver.
  rewards.of(player).got.push(...grades);
  return [{ key: "band_beast", goods: grades.map(gradeRewardKey).flatMap(previewGoods) }];
}

function claimGrade(player: Player, grade: number): void {
  ensureBand(player);
  // Turns away zero, grades not reached and grades already taken alike.
  ensure(gradesDue(player).includes(grade), "nothing to claim");
  rewards.of(player).got.push(grade);
  giveOrMail(player, previewGoods(gradeRewardKey(grade)), GoodsReason.Reward);
  sendBeast(player);
}

/** Whatever a member holds of the skins' points belongs to the band. */
function pourPoints(player: Player): void {
  const band = bandOf(player);
  const count = countOf(player, SKIN_POINT);
  // Without a band the points stay with the player, and are poured once he joins one.
  if (!band || count === 0) return;
  charge(player, [{ tid: SKIN_POINT, count }], GoodsReason.Use);
  // Must come before lightForBand, which spends from this store.
  beasts.of(player.world, band).sic += count;
  lightForBand(player.world, band);
  tellBeast(player.world, band);
}

const ownGrade = (player: Player): number => {
  const band = bandOf(player);
  return band ? beasts.of(player.world, band).grade : 0;
};

export default defineServerFeature({
  onLogin: sendBeast,
  attributes(player) {
    const grade = ownGrade(player);
    const attrid = beastRow()?.attrid;
    // Grade 0 has no attributes, which also covers a player without a band.
    return grade === 0 || attrid === undefined ? [] : [AttributeUtil.getAttrTempByAttrId(attrid + 1, grade)];
  },
  drawReduction: (player, type) => beastBonusOf(player, BeastEffect.DrawPrice, type),
  conditions: {
    [BEAST_GRADE_CONDITION]: ownGrade,
    // A new band has merit 0, so -1 keeps a player without a band below it.
    [BAND_GRADE_CONDITION]: (player) => gradeForMerit(bandOf(player)?.merit ?? -1),
  },
  requests: [
    on(BandRequest.operate, [BandOp.RaiseBeast], raise),
    on(BandRequest.operate, [BandOp.RaiseSkin, arg.natural], (player, _op, skin) => raiseSkin(player, skin)),
    on(BandRequest.operate, [BandOp.WearSkin, arg.natural], (player, _op, skin) => wearSkin(player, skin)),
    on(BandRequest.operate, [BandOp.BeastReward, arg.natural], (player, _op, grade) => claimGrade(player, grade)),
  ],
  listeners: [
    when(goodsGained, (player, goods) => {
      // The whole holding is poured at the end, so several gains in one request need no separate
      // handling.
      if (goods.some(({ tid }) => tid === SKIN_POINT)) player.beforeCommit(pourPoints);
    }),
    when(bandChanged, (player) => {
      // Someone who joins brings his points along; for someone who left this does nothing, and the
      // blank beast follows.
      pourPoints(player);
      player.beforeCommit(sendBeast);
      refreshPower(player);
    }),
  ],
});
