/*
 * Works out the boss, life and season of a time camp, and keeps for each player the floor he has
 * reached there and the wounds he has dealt. No timer ends a season: a record turns over when
 * bossOf next reads it, which mails what is owed and starts empty. Callers change the state they
 * get in place.
 */
import { DAY, found, type Player, playerRecord, startOfDay, type World } from "@sandbox/server/runtime";
import { type BossTemp, bossLife, NEXT_BOSS } from "@/battle/room/rules";
import { previewGoods } from "@/core/goods/goodsList";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { guardNumber, guardOf, templatePower } from "@/pve/modes/floors/rules";
import { TIME_WORLDS } from "@/pve/timePlay/protocol";
import { BOSS_TITLE, bossFloorKey, bossFloors } from "@/pve/timePlay/rules";
import { sendMail } from "../../social/mail/mail";
import { foeAtPower } from "../../social/people/progress";

export const SEASON_DAYS = 7;
/** A boss is so much tougher than that of a chapter. */
const LIFE_SCALE = 2;

export interface BossState {
  floor: number;
  wounds: number;
  best: number;
}

const records = playerRecord("timeBosses", () => ({ season: 0, bosses: {} as Record<number, BossState> }));

/**
 * Open days count from 1, so days 1 to 7 are season 0 and day 8 begins season 1.
 */
export const seasonOf = ({ openDay }: World): number => Math.floor((openDay - 1) / SEASON_DAYS);

/**
 * The midnight that closes the season's last day: on open day 3 it lies 7 - 2 = 5 days after the
 * start of today, on day 7 one day.
 */
export const seasonEnd = ({ now, openDay }: World): number =>
  startOfDay(now) + (SEASON_DAYS - ((openDay - 1) % SEASON_DAYS)) * DAY;

export const worldOf = ({ sp1 }: CampTemp) =>
  found(
    TIME_WORLDS.find((world) => world === Number(sp1)),
    "no such world",
  );

export const timeBosses = (): CampTemp[] => campsOfType(CampType.TimeBoss);

/** Each floor's boss has an id of its own, so that a late blow does not fall on the next. */
export function bossAt(camp: CampTemp, floor: number): BossTemp {
  const look = found(guardOf(guardNumber(camp, floor)), "no such boss");
  const chapter = foeAtPower(templatePower(camp, floor));
  return { ...look, id: camp.mapid + floor * NEXT_BOSS, chapter, lifeScale: LIFE_SCALE, forward: BOSS_TITLE };
}

/**
 * Claiming the last floor moves a player one past it, so the floor is capped and the last boss's
 * life is given there.
 */
export const lifeOf = (camp: CampTemp, floor: number): number =>
  bossLife(bossAt(camp, Math.min(floor, bossFloors(camp))));

export const hasFallen = (camp: CampTemp, { floor, wounds }: BossState): boolean => wounds >= lifeOf(camp, floor);

export const mailFloor = (player: Player, camp: CampTemp, floor: number): void =>
  sendMail(player, { key: "time_boss_unclaimed", goods: previewGoods(bossFloorKey(camp, floor)) });

/** A season begins with fresh bosses. What the fallen ones of the last still owe comes by mail. */
function bossesOf(player: Player): Record<number, BossState> {
  const record = records.of(player);
  const season = seasonOf(player.world);
  if (record.season !== season) {
    for (const camp of timeBosses()) {
      const boss = record.bosses[camp.tid];
      if (!boss || boss.floor > bossFloors(camp) || !hasFallen(camp, boss)) continue;
      mailFloor(player, camp, boss.floor);
    }
    // Follows the loop, which still needs the old bosses. The new season number keeps the next
    // read from mailing them again.
    Object.assign(record, { season, bosses: {} });
  }
  return record.bosses;
}

/**
 * A new entry is stored at once, so that changes to the returned object last. One held over a
 * season's end no longer belongs to the record and must be read anew.
 */
export function bossOf(player: Player, { tid }: CampTemp): BossState {
  const bosses = bossesOf(player);
  const boss = bosses[tid] ?? { floor: 1, wounds: 0, best: 0 };
  bosses[tid] = boss;
  return boss;
}
