/*
 * Shows in a pop-up the Athena that a chat message carries in `item`, built from the same
 * `shownAthena` blocks as the profile page.
 */
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import type { ChatVO } from "@/social/chat/ChatVO";
import { popGroup } from "@/widgets/frame/PopGroup";
import { shownAthena } from "./shownAthena";

const popSkin = skin("AthenaShowPop", () => {
  const athena = shownAthena();
  const frameGroup = popGroup("athena_0", ...athena.blocks);
  return { root: frameGroup, parts: { frameGroup, athena } };
});

/** Athena as somebody has shown her in the chat. */
export class AthenaShowPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("AthenaShowPop", popSkin);
  }

  override preData({ item = {} }: ChatVO): void {
    // A message with no `item` still calls `show`, with an empty object.
    this.parts.athena.show(item);
  }
}
