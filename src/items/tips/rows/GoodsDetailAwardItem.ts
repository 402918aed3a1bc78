/*
 * Supplies the reward tiles used within tips, as a grid of five columns.
 */
import { tileList } from "@/engine";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";

/** One reward within a tip. */
export class GoodsDetailAwardItem extends GoodsItemRenderer2 {}

export const awardList = () => tileList({ columns: 5, gap: 8, renderer: GoodsDetailAwardItem });
