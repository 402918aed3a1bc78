/*
 * Checks in a headless game that the client's red dots follow what the server says. Each case
 * pairs a cause, which pushes a waiting or a finished state to the player, with one or more ways,
 * closures that read a dot or a call on the client. The one test plays every cause through and
 * expects all its ways to agree with it each time. The cases share a single game and player, so
 * each starts from what the earlier ones pushed.
 */
import { hallStateOf } from "@sandbox/server/pvp/warGodHall/warGodHall";
import type { Player } from "@sandbox/server/runtime/world/Player";
import { startHeadlessGame } from "@tests/headless/startHeadlessGame";
import { expect, it } from "vitest";
import { REWARD_CODES, type TrumpPlace } from "@/advance/trump/protocol";
import { trumpEntries } from "@/advance/trump/trumpEntries";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { MINUTE_SECONDS } from "@/core/time/units";
import { UIConst } from "@/core/ui/UIConst";
import { coupleDoors } from "@/couple/frame/coupleDoors";
import { WarTab as GuildWarTab } from "@/guild/war/rules";
import { barEntries } from "@/mainui/addBarButton";
import { SharePush } from "@/platform/share/protocol";
import { shareDot } from "@/platform/share/redPoints";
import { MonsterTab } from "@/pve/monsterCamp/protocol";
import { WarTab } from "@/pvp/skyPalace/palace";
import { Hall, HallPush } from "@/pvp/warGodHall/protocol";
import { hallCalls } from "@/pvp/warGodHall/redPoints";
import { type RoleEntryName, roleEntries } from "@/role/frame/roleEntries";
import { Line, packLineOf } from "@/role/suits/luohou/lines";
import { boughtKey, entryKey, PackPush } from "@/shop/packs/protocol";
import { PackType } from "@/shop/packs/rules";
import { RankPush } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { hubTabs } from "@/widgets/kit/hubTabs";
import { isTabRed } from "@/widgets/kit/tabRules";

/**
 * Undefined comes from a missing entry or dot. It equals neither true nor false in the comparison,
 * so a wrong name fails the case instead of passing as a dark dot.
 */
type Way = () => boolean | undefined;

/**
 * The lookup happens when the way is called, not when `CASES` is built, so it reads whatever is
 * registered by then.
 */
const chat =
  (type: string): Way =>
  () =>
    barEntries.chat.get(type)?.dot?.check();
const role =
  (name: RoleEntryName): Way =>
  () =>
    roleEntries.get(name)?.redDot?.check();
const trump =
  (place: TrumpPlace): Way =>
  () =>
    trumpEntries.get(place)?.redDot.check();
const door =
  (name: string): Way =>
  () =>
    coupleDoors.get(name)?.redDot?.check();
/**
 * Unlike the ways above, this one gives false for a key that no tab has, so a missing tab shows up
 * only in the waiting round.
 */
const tab =
  (hub: string, key: string | number): Way =>
  () =>
    hubTabs(hub).some((each) => each.key === key && isTabRed(each));

/** The server says that something waits, or that it has been done. */
type Cause = (player: Player, waits: boolean) => void;

/**
 * The place is 1 in both states, and only `claimed` differs: what waits is a reward not yet
 * claimed.
 */
const placeIn =
  (type: string): Cause =>
  (player, waits) =>
    player.push(RankPush.lastPlaces, { [type]: { place: 1, claimed: !waits } });

/** The halls of the war god without vacant seats, which call as well. `next` is when the player's own seat pays. */
function showHalls(player: Player, next = 0): void {
  // Starts from the server's real state and replaces just the seats and the `next` of the own
  // hall, so the rest of the push stays plausible.
  const { records, ...state } = hallStateOf(player);
  // A `next` one minute before the player's present second means that the seat has paid, one
  // minute after it that it has not.
  player.push(HallPush.state, {
    ...state,
    seats: { [Hall.Own]: [], [Hall.Cross]: [] },
    records: { ...records, [Hall.Own]: { ...records[Hall.Own], next } },
  });
}

/**
 * Waiting means that nothing of the mastype is bought, done that every tid of it is. One push
 * carries all the mastypes, so their ways change together.
 */
const packs =
  (...mastypes: readonly number[]): Cause =>
  (player, waits) => {
    const bought = (mastype: number) => IndulgenceGiftCate.instance.getMasTypeTempByMas(mastype).map(({ tid }) => tid);
    const states = mastypes.map((mastype) => [
      entryKey(mastype),
      { [boughtKey(mastype)]: waits ? [] : bought(mastype) },
    ]);
    player.push(PackPush.states, Object.fromEntries(states));
  };

/** Bought, with the goods still to be claimed. */
const boughtPack =
  (mastype: number, sontype: number): Cause =>
  (player, waits) => {
    // The first pack of this kind stands for all. If there is none, `unclaimed` stays empty in the
    // waiting round too, and both pushes are the same.
    const [pack] = IndulgenceGiftCate.instance.getTempByMasAndsontype(mastype, sontype);
    player.push(PackPush.states, { [entryKey(mastype)]: { unclaimed: waits && pack ? [pack.tid] : [] } });
  };

/**
 * The key names the case in a failure. The cause comes first, and every way after it must be lit
 * while the cause waits.
 */
const CASES: Record<string, [cause: Cause, ...ways: Way[]]> = {
  "the gifts for growing": [
    packs(...REWARD_CODES),
    ...(["ride", "blade", "talisman", "enlivener"] as const).map(trump),
    ...(["petCardBtn", "fashionBtn", "fireBtn", "pinionBtn", "artifactBtn", "petBtn", "faceMaskBtn"] as const).map(
      role,
    ),
    door("ringBtn"),
  ],
  "a target pack of a suit": [boughtPack(PackType.Target, packLineOf(Line.Jidu)), role("runeBtn")],
  "what friends have earned": [
    (player, waits) => player.push(SharePush.rebate, { total: 1, taken: waits ? 0 : 1 }),
    shareDot.check,
  ],
  "a place in the guild war": [placeIn(RankType.GUILD_WAR), tab(UIConst.FAMILY_WAR, GuildWarTab.War)],
  "a place in the guild's duel": [placeIn(RankType.FAMILY_DUEL), tab(UIConst.FAMILY_WAR, GuildWarTab.War)],
  "a place against the devil": [placeIn(RankType.FAMILY_KILL_DEVIL), tab(UIConst.FAMILY_WAR, GuildWarTab.KillDevil)],
  "a place in the sky war": [placeIn(RankType.LXW_SELF_RANK), tab(UIConst.LINGXIAO_WAR, WarTab.War)],
  "a place in the scuffle": [placeIn(RankType.FAMILY_SCUFFLE), tab(UIConst.LINGXIAO_WAR, WarTab.Scuffle)],
  "a place against the monster god": [placeIn(RankType.MGOD_SELF), tab(UIConst.MONSTER_CAM, MonsterTab.God)],
  "a place in the war god's hall": [
    (player, waits) => {
      showHalls(player);
      placeIn(RankType.FENGSHEN_RANK)(player, waits);
    },
    () => hallCalls(Hall.Cross),
  ],
  "what a seat in the war god's hall has paid meanwhile": [
    (player, waits) => showHalls(player, player.second + (waits ? -MINUTE_SECONDS : MINUTE_SECONDS)),
    () => hallCalls(Hall.Own),
  ],
  "a place among the nine swords": [placeIn(RankType.NINEFAIRYSWORD_RANK), chat("ninefairysword")],
  "a place in the album": [placeIn(RankType.COLLECTION_TYPE_2), chat("collection")],
};

it("lights every way to what waits, until it is done", { timeout: 0 }, async () => {
  const game = await startHeadlessGame();
  await game.play(3000);
  game.onServer((player) => {
    player.runGmCommand("unlock");
    player.runGmCommand("level 150");
  });
  await game.play(1000);
  for (const [what, [cause, ...ways]] of Object.entries(CASES)) {
    // Done comes first to show that the way is dark beforehand, and last to show that it goes out
    // again. A dot stuck in either state fails at least one round.
    for (const waits of [false, true, false]) {
      game.onServer((player) => cause(player, waits));
      // Lets the push arrive and the client react before the dots are read.
      await game.play(100);
      // Soft, so that one wrong dot does not keep the remaining cases from running.
      expect
        .soft(
          ways.map((way) => way()),
          `${what}: ${waits ? "waits" : "done"}`,
        )
        .toEqual(ways.map(() => waits));
    }
  }
});
