import { dayOf, type Player, type World, worldCollection } from "@sandbox/server/runtime";
import type { WallPost } from "@/couple/wall/protocol";
import { Wall, WallPush } from "@/couple/wall/protocol";
import { POST_SHOW } from "@/couple/wall/rules";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { senderOf } from "../../social/chat/sender";
import { cardOf, isResident, type Person, personById, residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { isMarried } from "../couples";
import { RESIDENTS_WORDS } from "./residentsWords";

export interface Post {
  uid: number;
  wall: Wall;
  gift: number;
  content: string;
  /** When it was last cried out in the chat, in server milliseconds. */
  criedAt: number;
}

const posts = worldCollection<Post>("wallPosts");

/** The share of the residents who look for somebody on any day, and of those who look on other servers too. */
const SEEKING = { share: 1 / 4, crossServer: 2 / 5 };
const GIFTS = [1, 1, 1, 2, 2, 3] as const;

/** A resident looks for somebody today or not, and writes the same all day. */
function residentsPost(resident: Resident): Post | undefined {
  const chance = resident.chance(`post ${dayOf(resident.world.now)}`);
  if (chance.next() >= SEEKING.share || isMarried(resident)) return undefined;
  const wall = chance.next() < SEEKING.crossServer ? Wall.Cross : Wall.Local;
  return { uid: resident.id, wall, gift: chance.pick(GIFTS), content: chance.pick(RESIDENTS_WORDS), criedAt: 0 };
}

export const postOf = (person: Person): Post | undefined =>
  isResident(person) ? residentsPost(person) : posts.get(person.world, person.id);

export function sendOwnPost(player: Player): void {
  const wall = posts.get(player.world, player.id)?.wall;
  player.push(WallPush.ownPost, { wallstatus: Number(wall === Wall.Local), crossState: Number(wall === Wall.Cross) });
}

export function putUp(player: Player, post: Post): void {
  posts.set(player.world, player.id, post);
  player.beforeCommit(sendOwnPost);
}

export function takeDown(player: Player): void {
  posts.delete(player.world, player.id);
  player.beforeCommit(sendOwnPost);
}

export const residentsPosts = (world: World): Post[] => residents(world).flatMap((each) => residentsPost(each) ?? []);

/**
 * The posts on a wall: those of players first, then those of residents who are there to answer. The local wall has those
 * of the player's own server only.
 */
export function postsFor(player: Player, wall: Wall): Post[] {
  const { world, account } = player;
  const isLocal = ({ uid }: Post) => world.player(uid).account.serverId === account.serverId;
  const ofPlayers = posts.all(world).filter((post) => wall === Wall.Cross || isLocal(post));
  const isThere = ({ uid }: Post) => Number(personById(world, uid).online);
  const ofResidents = residentsPosts(world).sort((a, b) => isThere(b) - isThere(a));
  return [...ofPlayers, ...ofResidents].filter((post) => post.wall === wall);
}

export function wallPost(world: World, { uid, content, gift }: Post): Omit<WallPost, "asked"> {
  const { name: nickname, on: ol, sex, head, hfrm, vip, svip, cap } = cardOf(personById(world, uid));
  return { postId: uid, nickname, content, gift, ol, sex, head, hfrm, vip, svip, cap };
}

/** The line by which a post can be answered from the chat. */
export function postLine(person: Person, { wall, uid: pid, gift, content }: Post): ChatLine {
  const op = wall === Wall.Local ? ChatType.CHANNEL_8 : ChatType.CHANNEL_2;
  return { ...senderOf(person), op, text: content, item: { jt: POST_SHOW, txt: content, pid, gift } };
}
