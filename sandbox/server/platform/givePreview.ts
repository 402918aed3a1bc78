import { found, type Player } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { give } from "../core/goods/inventory";

/** Gives the very goods that the client shows under a preview key. */
export function givePreview(player: Player, key: string): void {
  give(player, found(TemplateManager.getPreviewByKey(key), "no such preview"), GoodsReason.Reward);
}
