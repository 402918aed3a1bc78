/*
 * Puts a second player beside the one being played and has the two go through the same round of
 * social steps at each meeting. The other acts through his own login, the player through the
 * client's socket. Whether a step worked is mostly judged from the server's state afterwards, not
 * from the replies, so a step that comes too early is simply tried again at the next meeting. The
 * first day on which each tie is seen is kept and told as the story.
 */
import { coupleOf } from "@sandbox/server/couple/couples";
import { guildOf } from "@sandbox/server/guild/guilds";
import type { Player } from "@sandbox/server/runtime";
import { linesFor } from "@sandbox/server/social/chat/rooms";
import { isFriendOf } from "@sandbox/server/social/friends/circle";
import { bandOf } from "@sandbox/server/warband/bands";
import type { HeadlessGame } from "@tests/headless/startHeadlessGame";
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { WallRequest } from "@/couple/wall/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { FoundingKind, GuildOp, GuildRequest } from "@/guild/model/protocol";
import { ArenaRequest } from "@/pvp/arena/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { ChatRequest } from "@/social/chat/protocol";
import { FriendList, FriendOption, FriendRequest } from "@/social/friends/protocol";
import { BandOp, BandRequest } from "@/warband/model/protocol";
import { MapRequest } from "@/world/map/protocol";

/** The humblest gift that two of them marry with. */
const GIFT = 1;
/** What the other has saved up to found a guild and a war band, and to propose. */
const SAVINGS = 5000;

/** Someone who gets as far as the player, and whom he meets every day: by and by they share all that two people can. */
export class Acquaintance {
  private readonly other;
  /**
   * Keyed by tie; the order in which ties are first seen is also the order of the story.
   */
  private readonly firsts: Record<string, number> = {};

  constructor(private readonly game: HeadlessGame) {
    this.other = game.login("bob");
    for (const tid of [Currency.point, BETROTHAL_TOKEN]) this.other.gm(`give ${tid} ${SAVINGS}`);
  }

  meet(day: number): void {
    const { game, other } = this;
    const { socket, playerVo } = App;
    const me = game.onServer(({ id }) => id);
    // Raised to the player's chapter before any request, so that the other is never behind him in
    // it.
    other.gm(`chapter ${playerVo.chapter}`);

    socket.sendArgs(FriendRequest.option, FriendOption.Add, FriendList.Recommended, other.id);
    other.attempt(FriendRequest.option, FriendOption.Add, FriendList.Recommended, me);
    this.note("friends", day, (player, friend) => isFriendOf(friend, player));

    other.attempt(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "听雨盟");
    // Asked of the server at every meeting, since the guild may date from an earlier day or not
    // exist yet. The order matters: found, apply, then decide on the application.
    const guild = other.onServer((player) => guildOf(player)?.id);
    if (guild) socket.sendArgs(GuildRequest.apply, guild);
    other.attempt(GuildRequest.operate, GuildOp.Decide, me, 1);
    // The first test is needed because two players without a guild would both give undefined and
    // count as sharing one.
    this.note("guild", day, (player, friend) => !!guildOf(player) && guildOf(player) === guildOf(friend));

    other.attempt(ChatRequest.say, ChatType.CHANNEL_13, "今日去哪里历练？");
    socket.sendArgs(ChatRequest.say, ChatType.CHANNEL_13, "同去同去");
    // Holds only if the lines meant for the player include one from each of the two.
    this.note("chat", day, (player, friend) =>
      [player, friend].every(({ id }) => linesFor(player).some(({ uid }) => uid === id)),
    );

    other.attempt(BandRequest.operate, BandOp.Found, null, null, "听雨队");
    const band = other.onServer((player) => bandOf(player)?.id);
    if (band) socket.sendArgs(BandRequest.operate, BandOp.Apply, band);
    other.attempt(BandRequest.operate, BandOp.Decide, me, 1);
    // Guarded like the guild, so that two players without a band don't count as tied.
    this.note("war band", day, (player, friend) => !!bandOf(player) && bandOf(player) === bandOf(friend));

    other.attempt(WallRequest.invite, me, GIFT);
    socket.sendArgs(WallRequest.answer, other.id, 1);
    // Asks whether the player has a couple at all, not who the partner is.
    this.note("marriage", day, (player) => coupleOf(player) !== undefined);

    // A falsy result of attempt counts as a fight. It is kept before the exit is sent, and the
    // note below uses it instead of looking at the server.
    const fights = !other.attempt(ArenaRequest.challenge, 1);
    other.attempt(MapRequest.exit);
    this.note("arena", day, () => fights);
  }

  /** What they share, with the day since when. */
  get story(): string {
    return Object.entries(this.firsts)
      .map(([tie, day]) => `${tie} on day ${day}`)
      .join(", ");
  }

  private note(tie: string, day: number, isTied: (player: Player, friend: Player) => boolean): void {
    // The ??= keeps the earliest day: friends on day 2 and again on day 5 stay at day 2. A tie
    // that later ends stays in the story.
    if (this.game.onServer((player) => isTied(player, player.world.player(this.other.id)))) this.firsts[tie] ??= day;
  }
}
