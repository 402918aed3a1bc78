import { defineServerFeature, MINUTE, type Player } from "@sandbox/server/runtime";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import type { ChatLine } from "@/social/chat/protocol";
import { isOpen } from "../../core/switches";
import { momentsBetween } from "../../social/chat/moments";
import { personById } from "../../social/people/people";
import { isMarried } from "../couples";
import { postLine, residentsPosts } from "./posts";

const SLOT = 9 * MINUTE;

/** Every few minutes a resident who looks for somebody says so in the chat. Only single players hear it. */
function cries(player: Player, after: number, until: number): ChatLine[] {
  if (!isOpen(player, COUPLE_SWITCH) || isMarried(player)) return [];
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, slot }) => {
    const posts = residentsPosts(player.world);
    // In turn, as nobody cries twice running.
    const post = posts[slot % posts.length];
    return post ? [{ ...postLine(personById(player.world, post.uid), post), rtime }] : [];
  });
}

export default defineServerFeature({ chatter: cries });
