import { SampleGoods } from "../core/goods/sampleGoods";
import { prize } from "./prize";

/** The gift code that the official account tells its followers. */
export const accountGift = { code: "YUNZHONG", rewards: prize(100, SampleGoods.treasureChest) };
