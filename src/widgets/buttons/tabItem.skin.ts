import { CENTER, group, type PartsOf, skin } from "@/engine";
import { subTabSkin, tabSkin } from "../theme";

/** The tab lies in a group of its own size, so that it can hide without moving its neighbours. */
export function steadyTabSkin(name: string, tab: typeof tabSkin, givenWidth?: number) {
  return skin(name, () => {
    const { root, parts, states } = tab.build();
    const [width, height] = [givenWidth ?? root.width, root.height];
    return { root: group({ width, height }, root.set({ ...CENTER, width })), parts, states };
  });
}

export const tabItemSkin = steadyTabSkin("ToggleBtnItem", tabSkin);
export const subTabItemSkin = steadyTabSkin("ToggleBtnItem2", subTabSkin);

export type TabItemParts = PartsOf<typeof tabItemSkin>;
