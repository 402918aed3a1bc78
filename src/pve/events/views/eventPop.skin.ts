/*
 * Builds the skins that the event pops share. The common parts are laid out once, and each kind of
 * event may slip its own between the rewards and the terms, or beside the main button. The result
 * names all parts together, so a view reaches its own and the common ones through the same
 * `parts`.
 */
import { type DisplayObject, image, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, primaryButton, spacing, stamp } from "@/widgets/theme";

/** What every event shows: its picture and tale, its rewards, a line about its terms, and one action. */
function eventParts(middle: DisplayObject[], buttons: DisplayObject[]) {
  const eventImg = image({ width: 120, height: 120 });
  const descTxt = bodyText({ flex: 1 });
  const rewardList = rewardStrip({ size: 60 });
  const rewardGroup = insetPanel(rewardList);
  const condTxt = bodyText({ textAlign: "center" });
  const allrightBtn = primaryButton();
  const completedImg = stamp("triggevt_done", "jade", { visible: false });
  const tale = row({ gap: spacing.lg, justify: "center" }, eventImg, descTxt);
  const frameGroup = popGroup(
    undefined,
    tale,
    rewardGroup,
    ...middle,
    condTxt,
    footer(...buttons, allrightBtn, completedImg),
  );
  return { frameGroup, eventImg, descTxt, rewardList, rewardGroup, condTxt, allrightBtn, completedImg };
}

export type EventParts = ReturnType<typeof eventParts>;

/** @param own Makes the event's own parts: those above the terms, and those beside the action. */
export function eventSkin<Middle extends Record<string, DisplayObject>, Buttons extends Record<string, DisplayObject>>(
  name: string,
  own: () => [middle: Middle, buttons: Buttons],
) {
  return skin(name, () => {
    const [middle, buttons] = own();
    // The own parts appear on screen in the order of their keys, so reordering the keys moves
    // them.
    const common = eventParts(Object.values(middle), Object.values(buttons));
    // The common parts are spread last: an own part called `condTxt` would be laid out but hidden
    // behind the common one in `parts`.
    return { root: common.frameGroup, parts: { ...middle, ...buttons, ...common } };
  });
}

export function plainEventSkin(name: string) {
  return skin(name, () => {
    const parts = eventParts([], []);
    return { root: parts.frameGroup, parts };
  });
}
