import { defineServerFeature, MINUTE, type Player } from "@sandbox/server/runtime";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { Random } from "@/engine/time/random";
import type { ChatLine } from "@/social/chat/protocol";
import { isOpen } from "../../core/switches";
import { personById } from "../../social/people/people";
import { isMarried } from "../couples";
import { postLine, residentsPosts } from "./posts";

const SLOT = 9 * MINUTE;

/** Every few minutes a resident who looks for somebody says so in the chat. Only single players hear it. */
function cries(player: Player, after: number, until: number): ChatLine[] {
  const lines: ChatLine[] = [];
  if (!isOpen(player, COUPLE_SWITCH) || isMarried(player)) return lines;
  for (let slot = Math.floor(after / SLOT); slot * SLOT <= until; slot++) {
    const rtime = Math.floor((slot + new Random(slot).next()) * SLOT);
    if (rtime <= after || rtime > until) continue;
    const posts = residentsPosts(player.world);
    // In turn, as nobody cries twice running.
    const post = posts[slot % posts.length];
    if (post) lines.push({ ...postLine(personById(player.world, post.uid), post), rtime });
  }
  return lines;
}

export default defineServerFeature({ chatter: cries });
