import { dayOf, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { PlayerRecord } from "@/core/player/PlayerRecord";
import { type PlayerInfo, PlayerPush } from "@/core/player/protocol";
import { levelForExperience } from "@/core/player/rules";

const GAME_MASTER_ROLE = 1;

const profiles = playerRecord("profile", (): PlayerRecord => ({ ...new PlayerRecord(), grade: 1 }));
const unsent = new WeakMap<Player, PlayerInfo>();

export const levelChanged = serverEvent<[level: number, previous: number]>();
export const chapterChanged = serverEvent<[chapter: number, previous: number]>();
/** Payments raise the VIP grade, and so do tickets. */
export const vipChanged = serverEvent<[grade: number]>();

/** What the account tells. The stored record has only the initial values of these. */
type AccountKey = "uid" | "name" | "sex" | "urt" | "days";

/** The stored player record. */
export function profileOf(player: Player): Readonly<Omit<PlayerRecord, AccountKey>> {
  return profiles.of(player);
}

/** Changes the player record; the level follows the experience. A request's changes go out as one push. */
export function updateProfile(player: Player, changes: Partial<Omit<PlayerRecord, AccountKey | "grade">>): void {
  const profile = profiles.of(player);
  const { grade, chapter, svip } = profile;
  const newGrade = changes.gp === undefined ? grade : levelForExperience(changes.gp);
  const info = newGrade === grade ? changes : { ...changes, grade: newGrade };
  Object.assign(profile, info);
  unsent.set(player, { ...unsent.get(player), ...info });
  player.beforeCommit(sendChanges);

  if (newGrade !== grade) levelChanged.emit(player, newGrade, grade);
  if (changes.chapter && changes.chapter !== chapter) chapterChanged.emit(player, changes.chapter, chapter);
  if (changes.svip !== undefined && changes.svip !== svip) vipChanged.emit(player, changes.svip);
}

/** The day of play, 1 on the day the role was created. */
export function daysPlayed(player: Player): number {
  return dayOf(player.now) - dayOf(player.account.createdAt) + 1;
}

export function sendProfile(player: Player): void {
  const { id: uid, name, sex } = player.account;
  const urt = player.isGameMaster ? GAME_MASTER_ROLE : 0;
  player.push(PlayerPush.info, { ...profileOf(player), uid, name, sex, urt, days: daysPlayed(player) });
}

function sendChanges(player: Player): void {
  player.push(PlayerPush.info, unsent.get(player) ?? {});
  unsent.delete(player);
}
