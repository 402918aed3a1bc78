import { Container, image } from "@/engine";
import { getJumpCloudImg } from "../cloudImg";
import { HIT_RADIUS } from "../rules";

const PICTURE = { width: 2 * HIT_RADIUS, height: 72, x: -HIT_RADIUS, y: -26 } as const;

/** A cloud, whose origin is where one stands on it. It is as wide as a landing may be off. */
export class JumpGameCloud extends Container {
  constructor(picture: number) {
    super();
    this.addChild(image(getJumpCloudImg(picture), PICTURE));
  }
}
