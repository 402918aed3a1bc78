import { FILL, type PartsOf, skin } from "@/engine";
import type { FrameProps } from "./FrameGroup";
import { fullFrame } from "./FrameGroup";
import { TabRow } from "./TabRow";

/** A full screen with nothing in it but a row of tabs beside its close button. */
export function tabFrameSkin(name: string, props: FrameProps = {}) {
  return skin(name, () => {
    const frameGroup = fullFrame(undefined, props);
    const tabRow = frameGroup.parts.tabSlot.addChild(new TabRow().set(FILL));
    return { root: frameGroup, parts: { frameGroup, tabRow } };
  });
}

export type TabFrameParts = PartsOf<ReturnType<typeof tabFrameSkin>>;
