/*
 * Draws a marker out of a words picture, an aperture and an arrow, which takes no touches itself
 * and stands still until start is called.
 */
import { Group, image, Tween } from "@/engine";
import { storyArt } from "../StoryNode";

const BOB = { height: 10, ms: 167 };

/** The bobbing marker that invites the next tap. */
export class ContinueView extends Group {
  private readonly words = image({ x: 34, y: 6 });
  private readonly arrow = image(storyArt("arrow"), { x: 2 });

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    for (const part of [this.words, image(storyArt("aperture"), { y: 25 }), this.arrow]) this.addChild(part);
  }

  start(pictureNumber = 1): void {
    // The source doubles as the sign that start has run, so a later call neither changes the
    // picture nor adds a second loop to the arrow.
    if (this.words.source) return;
    this.words.source = storyArt(`go_${pictureNumber}`);
    Tween.get(this.arrow, { loop: true }).to({ shiftY: -BOB.height }, BOB.ms).to({ shiftY: 0 }, BOB.ms);
  }
}
