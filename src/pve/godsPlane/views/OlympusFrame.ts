/*
 * Lays out the temples of Olympus over its scenery, one button for each mode found in
 * olympusModes. Features register their modes there, so this frame needs no knowledge of them.
 */
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { group, type PartsOf, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { olympusModes } from "../olympusModes";
import { OlympusBtnItem } from "./OlympusBtnItem";
import { TEMPLE_PLACES } from "./planeLayout";

const frameSkin = skin("OlympusFrame", () => {
  const temples = group({ horizontalCenter: 0, bottom: 20, width: 540, height: 800 });
  const frameGroup = fullFrame("plane_olympus", { background: sceneryName("olympus") }, temples);
  return { root: frameGroup, parts: { frameGroup, temples } };
});

/** The first area of the gods plane: a temple for each of its modes. */
export class OlympusFrame extends BaseFrame<PartsOf<typeof frameSkin>> {
  constructor(id: string) {
    super(id, frameSkin);
  }

  protected override initData(): void {
    for (const [mode, entry] of olympusModes.entries()) {
      // Modes registered after this has run get no temple until the frame is built anew. The type
      // of TEMPLE_PLACES demands a place for each OlympusMode.
      this.parts.temples.addChild(new OlympusBtnItem(mode, entry).set(TEMPLE_PLACES[mode]));
    }
  }
}
