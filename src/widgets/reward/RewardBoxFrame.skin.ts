import { column, scroller, skin } from "@/engine";
import { bodyText, caption } from "../theme";
import { ITEM } from "./ResultsWinItem.skin";
import { showBand } from "./showBand";

export const ITEMS_PER_ROW = 4;
export const ITEM_PITCH = 98;
export const ITEM_GAP = ITEM_PITCH - ITEM.width;

const ROWS_IN_SIGHT = 6;
/** Above and below the goods, for the rays behind the finest. */
const MARGIN = 20;

export const rewardBoxFrameSkin = skin("RewardBoxFrame", () => {
  const noteTxt = bodyText({ textAlign: "center", visible: false });
  const itemGroup = column({ gap: ITEM_PITCH - ITEM.height, padding: [MARGIN, 0] });
  const itemScroller = scroller({ maxHeight: ROWS_IN_SIGHT * ITEM_PITCH + MARGIN, scrollPolicyH: "off" }, itemGroup);
  const tipTxt = caption({ textAlign: "center", height: 22 });
  const { root, parts } = showBand("kit_json.kit_reward_title_png", noteTxt, itemScroller, tipTxt);
  return { root, parts: { ...parts, noteTxt, itemGroup, scroller: itemScroller, tipTxt } };
});
