import { Language } from "@/core/text/Language";
import { group, Tween } from "@/engine";
import { goldPill, hint } from "@/widgets/theme";
import { BarButton } from "./BarButton";

const WOBBLE = { degrees: 10, ms: 100, restMs: 5000 };

/** The base of the buttons beside the chat strip, which can call out with a wobbling bubble. */
export class ChatToolsBaseBtn extends BarButton {
  private readonly ppGroup = this.parts.contentGroup.addChild(group({ name: "ppGroup", x: 4, y: -4, visible: false }));

  starPPGroup(textKey: string): void {
    const { ppGroup } = this;
    if (ppGroup.visible) return;
    const bubble = goldPill({ y: -22, height: 22, padding: [0, 8] }, hint({ text: Language.getString(textKey) }));
    ppGroup.set({ visible: true, rotation: 0, includeInLayout: false }).addChild(bubble);
    Tween.get(ppGroup, { loop: true })
      .to({ rotation: WOBBLE.degrees }, WOBBLE.ms)
      .to({ rotation: 0 }, WOBBLE.ms)
      .wait(WOBBLE.restMs);
  }

  stopPPGroup(): void {
    Tween.removeTweens(this.ppGroup);
    this.ppGroup.set({ visible: false }).disposeChildren();
  }
}
