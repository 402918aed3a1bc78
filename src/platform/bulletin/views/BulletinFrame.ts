import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BulletinView } from "./BulletinView";

const bulletinFrameSkin = skin("BulletinFrameSkin", () => {
  const frameGroup = popGroup("bulletin_title", new BulletinView());
  return { root: frameGroup, parts: { frameGroup } };
});

/** The bulletin alone, as the server may force it on the player. */
export class BulletinFrame extends BasePopFrame {
  constructor() {
    super("BulletinFrame", bulletinFrameSkin);
  }
}
