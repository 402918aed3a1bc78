/*
 * Handles the requests players make of the wall: it lists posts by page, puts up, withdraws and
 * cries out a player's own post, and invites friends. The posts themselves are kept by the posts
 * module, and proposals and answers are passed on to the proposals module. A new post is first
 * checked for faults, then stored, announced in chat and opened to residents, after which the
 * player gets the first page and the result. Handlers refuse by throwing through ensure or found,
 * except that faults in a post are reported as a result code.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  SECOND,
} from "@sandbox/server/runtime";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { PostResult, Wall, WallPush, WallRequest } from "@/couple/wall/protocol";
import { CROSS_PAGE, giftOf, LOCAL_PAGE, LONGEST_POST } from "@/couple/wall/rules";
import { clamp } from "@/engine/math";
import { isCleanText } from "../../../platform/isCleanText";
import { ensureOpen } from "../../core/switches";
import { passGate } from "../../social/chat/chat";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { hasFriend } from "../../social/friends/circle";
import { isResident, personById } from "../../social/people/people";
import { isMarried } from "../couples";
import { type Post, postLine, postOf, postsFor, putUp, sendOwnPost, takeDown, wallPost } from "./posts";
import { answerPost, answerSuitor, hasAsked, inviteFriend, sendSuitors, waitForResidents } from "./proposals";
import { canBring } from "./wedding";

/**
 * Putting up a post counts as its first cry, so this pause also runs from the posting.
 */
const CRY_AGAIN = 10 * MINUTE;
const POST_AGAIN = MINUTE;

/** In whole server seconds, so that the player is never told of more minutes than the pause has. */
const criesAgainAt = ({ criedAt }: Post): number => Math.floor((criedAt + CRY_AGAIN) / SECOND);

/**
 * Kept apart from the post, so that withdrawing it doesn't lift the pause before the next one.
 */
const lastPost = playerRecord("lastWallPost", () => ({ time: 0 }));

function sendPage(player: Player, wall: Wall, asked: number): void {
  const { world } = player;
  const posts = postsFor(player, wall);
  const own = posts.find(({ uid }) => uid === player.id);
  const pageSize = wall === Wall.Local ? LOCAL_PAGE : CROSS_PAGE;
  // At least one page, even with no posts, so the clamp below has a valid range. If a page held
  // 10, then 25 posts would make 3 pages; asking for page 9 would give page 3, the slice from 20
  // to 30, with the last five.
  const totalPage = Math.max(1, Math.ceil(posts.length / pageSize));
  const pageNum = clamp(asked, 1, totalPage);
  const data = posts.slice((pageNum - 1) * pageSize, pageNum * pageSize).map((post) => {
    const asked = hasAsked(player, personById(world, post.uid)) ? 1 : 0;
    return { ...wallPost(world, post), asked } as const;
  });
  const page = { data, pageNum, totalPage, totalSize: posts.length };
  const status = own ? 1 : 0;
  if (wall === Wall.Local) player.push(WallPush.local, { ...page, pageSize, wallstatus: status });
  else player.push(WallPush.cross, { ...page, status, chat: own ? criesAgainAt(own) : 0 });
}

/**
 * Returns the first fault in this order, or Posted if there is none. It changes nothing, so a
 * refused try costs neither the gift nor the pause.
 */
function faultOf(player: Player, gift: number, content: string): number {
  if (isMarried(player)) return PostResult.Married;
  if (postOf(player)) return PostResult.HasPost;
  if (!giftOf(gift)) return PostResult.WrongGift;
  if (!canBring(player, gift)) return PostResult.NoGift;
  if (!content) return PostResult.Empty;
  if (!isCleanText(content)) return PostResult.BadWords;
  return player.now < lastPost.of(player).time + POST_AGAIN ? PostResult.TooSoon : PostResult.Posted;
}

function post(player: Player, wall: Wall, gift: number, text: string): void {
  const content = text.trim();
  const result = faultOf(player, gift, content);
  if (result === PostResult.Posted) {
    // Comes after the faults are ruled out and before anything is stored, so a refusal here leaves
    // no post behind.
    passGate(player);
    const own: Post = { uid: player.id, wall, gift, content, criedAt: player.now };
    putUp(player, own);
    lastPost.of(player).time = player.now;
    cryOut(player, own);
    waitForResidents(player);
    sendPage(player, wall, 1);
  }
  // Sent whatever the result, after the page if there is one. The push depends on the wall that
  // was asked for, even when the fault is a post on the other wall.
  player.push(wall === Wall.Local ? WallPush.localPosted : WallPush.crossPosted, { result });
}

/**
 * The wall is read before the post goes, since the page sent at the end needs it. The suitors'
 * list is put off until just before the commit, when the post is already down.
 */
function withdraw(player: Player): void {
  const { wall } = found(postOf(player), "no post");
  takeDown(player);
  player.beforeCommit(sendSuitors);
  sendPage(player, wall, 1);
}

function cry(player: Player): void {
  const own = found(postOf(player), "no post");
  // With criedAt at 5,500 ms the sum is 605,500 ms, rounded down to second 605, and from that
  // second on the cry is allowed.
  ensure(own.wall === Wall.Cross && player.second >= criesAgainAt(own), "too soon");
  passGate(player);
  // Starts the pause anew, before the page is sent that tells the player when it ends.
  own.criedAt = player.now;
  cryOut(player, own);
  sendPage(player, own.wall, 1);
}

function cryOut(player: Player, own: Post): void {
  const line = postLine(player, own);
  sayIn(player.world, found(roomOf(player, line.op ?? 0), "no such room"), line);
}

const invite = (player: Player, uid: number, gift: number): void => {
  ensure(hasFriend(player, uid) && giftOf(gift), "no friend, or no such gift");
  inviteFriend(player, personById(player.world, uid), gift);
};

/**
 * Checks the couple switch at each call, before the handler runs. Withdrawing and answering are
 * registered without it, so a player can still settle what is open while the switch is off.
 */
const whileOpen =
  <Args extends unknown[]>(handle: (player: Player, ...args: Args) => void) =>
  (player: Player, ...args: Args): void => {
    ensureOpen(player, COUPLE_SWITCH);
    handle(player, ...args);
  };

const walls = arg.oneOf(Object.values(Wall));

export default defineServerFeature({
  requests: [
    on(WallRequest.page, [walls, arg.count], whileOpen(sendPage)),
    on(WallRequest.post, [walls, arg.count, arg.line(LONGEST_POST)], whileOpen(post)),
    on(WallRequest.withdraw, [], withdraw),
    on(WallRequest.cry, [], whileOpen(cry)),
    on(WallRequest.propose, [arg.count, arg.count], whileOpen(answerPost)),
    on(WallRequest.invite, [arg.count, arg.count], whileOpen(invite)),
    on(WallRequest.answer, [arg.count, arg.oneOf([0, 1])], (player, uid, accepts) =>
      answerSuitor(player, uid, accepts === 1),
    ),
  ],
  onLogin: sendOwnPost,
  // When a player's chat lines are taken back, the post goes too, since its text was also said in
  // chat. Residents keep theirs.
  linesTakenBack(world, uid) {
    const person = personById(world, uid);
    if (isResident(person)) return;
    takeDown(person);
    person.beforeCommit(sendSuitors);
  },
});
