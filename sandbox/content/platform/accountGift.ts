import { ACCOUNT_CODE } from "@sandbox/server/guide/secretCodes";
import { SampleGoods } from "../core/goods/sampleGoods";
import { prize } from "./prize";

/** What the official account gives its followers for the code that it tells them. */
export const accountGift = { code: ACCOUNT_CODE, rewards: prize(100, SampleGoods.treasureChest) };
