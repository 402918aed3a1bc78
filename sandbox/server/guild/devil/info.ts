import { type Player, SECOND } from "@sandbox/server/runtime";
import { DevilPush } from "@/guild/devil/protocol";
import { squadMember, squadsOf } from "../formation/squads";
import { guildOf } from "../guilds";
import { bandMessages, bandOf, presentHunt } from "./bands";
import { spoilsOf } from "./spoils";

/** How the hunt stands for the player. Sent whole, as the client keeps what a push leaves out. */
export function sendHunt(player: Player): void {
  const { world } = player;
  const { stage: step, endsAt } = presentHunt(world);
  const guild = guildOf(player);
  const band = guild && bandOf(world, guild);
  const { kills: kill, box: kd } = spoilsOf(player);
  const squads = band ? squadsOf(guild, band.squads) : {};
  const tp = Object.entries(squads).map(([squad, ids]) => [squad, ids.map((id) => squadMember(world, id))]);
  player.push(DevilPush.war, {
    step,
    time: endsAt / SECOND,
    si: band?.hasSigned ?? false,
    bs: Boolean(band?.camp),
    tp: Object.fromEntries(tp),
    count: band?.starts ?? 0,
    msg: guild ? bandMessages.of(world, guild).text : "",
    kill,
    kd,
  });
}
