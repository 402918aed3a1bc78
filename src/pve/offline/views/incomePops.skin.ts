/*
 * Lays out the two income pop-ups around one shared core of time, cost and button. Each skin
 * builds its own middle content, hands it to the shared builder and merges the parts that come
 * back with its own. The views reach everything through these part names, so renaming one means
 * changing the view as well.
 */
import { column, type DisplayObject, FILL, group, image, row, skin, tiles } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  bodyText,
  caption,
  checkBox,
  footer,
  insetPanel,
  linkButton,
  primaryButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { widgetArt } from "@/widgets/widgetArt";
import { OffineRevenueItem } from "./OffineRevenueItem";

/**
 * An arc over the basin for the usual kinds of income, filled from its middle, and the sides for the others. At the lower
 * left the arrow of the aura's button bounces.
 */
const ITEM_PLACES = [
  [188, 16],
  [106, 26],
  [270, 26],
  [24, 50],
  [352, 50],
  [106, 98],
  [270, 98],
  [352, 122],
] as const;

/**
 * `middle` goes between the time and the cost, in the order given, so the cost and the button stay
 * at the bottom of both pop-ups.
 */
function incomeParts(titleKey: string, picture: DisplayObject, ...middle: DisplayObject[]) {
  const timeTxt = bodyText({ textAlign: "center" });
  const costIcon = smallIcon();
  const costTxt = bodyText();
  const autoBtn = primaryButton();
  // The fixed height keeps the row's place even when the cost text is empty.
  const cost = row({ justify: "center", gap: spacing.xs, height: 26 }, costIcon, costTxt);
  const frameGroup = popGroup(titleKey, { width: 500 }, picture, timeTxt, ...middle, cost, footer(autoBtn));
  return { frameGroup, timeTxt, costIcon, costTxt, autoBtn };
}

/**
 * Derived from the builder, so a part added there shows up here without a second edit.
 */
export type IncomeParts = ReturnType<typeof incomeParts>;

export const offineRevenuePopSkin = skin("OffineRevenuePopUI", () => {
  // Takes the taps itself, not through its children, so the picture and the basin added later do
  // not get in the way of the handler on this group.
  const hotArea = group(
    { ...FILL, touchThrough: false, touchChildren: false },
    image({ ...FILL, source: "offline_scene_jpg" }),
  );
  // The order of the places is the order of the income. The first item, 64 wide at x 188, is
  // centred on 220, the middle of the scene.
  const items = ITEM_PLACES.map(([x, y]) => new OffineRevenueItem().set({ x, y }));
  const boxBtn = awardBox({ x: 350, y: 204 });
  const scene = group({ width: 440, height: 290, alignSelf: "center" }, hotArea, ...items, boxBtn);
  // Hidden until the view has checked the switch and the host.
  const subscribeBox = checkBox("task73", { alignSelf: "center", visible: false });
  const sweepTxt = caption({ textAlign: "center" });
  const parts = incomeParts("offline_hangup", scene, sweepTxt, subscribeBox);
  return { root: parts.frameGroup, parts: { ...parts, scene, hotArea, items, boxBtn, sweepTxt, subscribeBox } };
});

export const offLineRewardPopSkin = skin("OffLineRewardPop", () => {
  const rewardList = rewardStrip({ size: 72 });
  const sweepTxt = caption({ textAlign: "center" });
  const chest = image(widgetArt("box_closed"), { width: 56, height: 56, alignSelf: "center" });
  // The chest and its text share one group, so hiding it hides both.
  const sweepGroup = column({}, chest, sweepTxt);
  const hourGroup = tiles({ columns: 2, gap: spacing.sm });
  const privilegeBtn = linkButton("offline_privilege");
  const parts = incomeParts(
    "offline18",
    image({ source: "offline_banner_jpg", width: 440, height: 150, alignSelf: "center" }),
    insetPanel({ height: 100, justify: "center" }, rewardList, sweepGroup),
    sectionHeading("offline20"),
    hourGroup,
    privilegeBtn,
  );
  return { root: parts.frameGroup, parts: { ...parts, rewardList, sweepGroup, sweepTxt, hourGroup, privilegeBtn } };
});
