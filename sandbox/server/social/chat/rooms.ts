import { defineServerFeature, type Player, type World, worldCollection } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { type ChatLine, ChatPush } from "@/social/chat/protocol";
import type { Person } from "../people/people";

/** Those who hear one another on a channel. */
export interface ChatRoom {
  /** Tells this room from the others of all channels, such as "guild 7". */
  key: string;
  members: readonly Player[];
  /** Everybody who belongs to it. The residents among them answer what a player says there. */
  company?(): readonly Person[];
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By channel, the room that the player is in; nothing for one who is in none. */
    chatRooms?: Readonly<Record<number, (player: Player) => ChatRoom | undefined>>;
    /** All that a player has said is taken back. */
    linesTakenBack?(world: World, uid: number): void;
  }
}

const WORLD_ROOM = "world";
/** Of what players have said, and of news: neither pushes the other out. */
const REMEMBERED = 40;

const spoken = worldCollection<{ lines: ChatLine[] }>("chatLines");

const worldRoom = ({ world }: Player): ChatRoom => ({ key: WORLD_ROOM, members: world.onlinePlayers() });

function localRoom({ world, account: { serverId } }: Player): ChatRoom {
  const members = world.onlinePlayers().filter(({ account }) => account.serverId === serverId);
  return { key: `server ${serverId}`, members };
}

export function roomOf(player: Player, channel: number): ChatRoom | undefined {
  const owner = player.world.features.having("chatRooms").find(({ chatRooms }) => chatRooms[channel]);
  return owner?.chatRooms[channel]?.(player);
}

const linesOf = (world: World, key: string): ChatLine[] => spoken.get(world, key)?.lines ?? [];

/** Sends a line to a room, and keeps it for those who come later. */
export function sayIn(world: World, { key, members }: ChatRoom, line: ChatLine): void {
  const dated = { ...line, rtime: world.now };
  const lines = linesOf(world, key);
  const alike = lines.filter(({ typed }) => typed === line.typed);
  const kept = alike.length < REMEMBERED ? lines : lines.filter((each) => each !== alike[0]);
  spoken.set(world, key, { lines: [...kept, dated] });
  for (const member of members) member.push(ChatPush.line, dated);
}

/**
 * Posts a line that the server words. Tokens such as "[name]" in its text are replaced, and links work. It goes to
 * everybody on the system channel, unless the line names another.
 */
export function say(world: World, line: ChatLine): void {
  sayIn(world, { key: WORLD_ROOM, members: world.onlinePlayers() }, { op: ChatType.CHANNEL_1, ...line });
}

/** Takes back what a player has said, everywhere. */
export function unsay(world: World, uid: number): void {
  for (const room of spoken.all(world)) room.lines = room.lines.filter((line) => line.uid !== uid);
  for (const feature of world.features.having("linesTakenBack")) feature.linesTakenBack(world, uid);
  world.broadcast(ChatPush.deleted, { uid });
}

/** What was said lately in the rooms that the player is in. */
export function linesFor(player: Player): ChatLine[] {
  const { world } = player;
  const channels = world.features.having("chatRooms").flatMap(({ chatRooms }) => Object.keys(chatRooms).map(Number));
  const keys = new Set(channels.flatMap((channel) => roomOf(player, channel)?.key ?? []));
  return [...keys].flatMap((key) => linesOf(world, key));
}

export default defineServerFeature({
  chatRooms: { [ChatType.CHANNEL_2]: worldRoom, [ChatType.CHANNEL_8]: localRoom },
});
