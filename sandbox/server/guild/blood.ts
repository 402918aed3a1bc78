/*
 * Raises a player's grades one step at a time against goods, and turns them into attributes. A
 * raise checks the switch and the guild position, pays by the verdict on the present grade, stores
 * the next one, tells the client that single change and refreshes the power. Login and a change of
 * guild send the whole record again.
 */
import { arg, defineServerFeature, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { bloodAttrs, bloodRow, bloodVerdict } from "@/guild/beast/blood";
import { BEAST_SWITCH } from "@/guild/beast/rules";
import { GuildPush, GuildRequest } from "@/guild/model/protocol";
import { pay } from "../advance/shared/CardAccount";
import { countOf } from "../core/goods/inventory";
import { refreshPower } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { ensurePosition, guildChanged } from "./guilds";

/** The player's grades by line. They stay with a player who leaves the guild. */
const grades = playerRecord("guildBlood", (): Record<string, number> => ({}));

const sendGrades = (player: Player): void => player.push(GuildPush.blood, grades.of(player));

function raise(player: Player, sonType: number): void {
  ensureOpen(player, BEAST_SWITCH);
  ensurePosition(player);
  const record = grades.of(player);
  // A line that was never raised has no entry and counts as grade 0, so its first raise is judged
  // at 0 and stores 1.
  const grade = record[sonType] ?? 0;
  pay(
    player,
    bloodVerdict(bloodRow(sonType), grade, (tid) => countOf(player, tid)),
  );
  record[sonType] = grade + 1;
  player.push(GuildPush.blood, { [sonType]: grade + 1 });
  refreshPower(player);
}

export default defineServerFeature({
  requests: [on(GuildRequest.blood, [arg.natural], raise)],
  attributes: (player) => [bloodAttrs((sonType) => grades.of(player)[sonType] ?? 0)],
  onLogin: sendGrades,
  // The client forgets them with the guild.
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendGrades))],
});
