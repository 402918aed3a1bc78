/*
 * Draws the emblem of a pass in a small square, with a glow and a lock that `show` switches in
 * opposition to each other. Whoever uses it calls `show` again when the pass is bought, as the
 * badge listens to nothing itself.
 */
import { CENTER, Component, FILL, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { cornerLock, glow } from "@/widgets/theme";

const SIDE = 56;
/**
 * Wider than the badge on purpose: centred on 56, a light of 104 reaches 24 beyond each side.
 */
const LIGHT = 104;
const LOCK = { right: -3, bottom: -3, width: 24, height: 24 } as const;

const badgeSkin = skin("PassBadge", () => {
  const light = glow({ ...CENTER, width: LIGHT, height: LIGHT, visible: false });
  const iconImg = image(FILL);
  const lockImg = cornerLock(LOCK);
  return { root: group({ width: SIDE, height: SIDE }, light, iconImg, lockImg), parts: { light, iconImg, lockImg } };
});

/** The emblem of a pass: dull and locked until the pass is bought, and then alight. */
export class PassBadge extends Component<PartsOf<typeof badgeSkin>> {
  constructor() {
    super(badgeSkin);
  }

  show(icon: string, isActive: boolean): void {
    const { light, iconImg, lockImg } = this.parts;
    iconImg.source = icon;
    light.visible = isActive;
    lockImg.visible = !isActive;
  }
}

export const passBadge = builder(PassBadge);
