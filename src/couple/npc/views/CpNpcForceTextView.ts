/*
 * Plays the talk as a stack of lines over a dark curtain, each line starting the next once it has
 * been read. `begin` counts the lines and notes the seal, `showLine` adds them one by one, and
 * `endTalk` closes with the seal or moves straight on. `linesLeft` and `isOver` tie these
 * together: the first tells whether a tap may end the talk, the second keeps it from ending twice.
 */
import { App } from "@/core/App";
import { IconManager } from "@/core/resources/IconManager";
import { StageManager } from "@/core/StageManager";
import { LayerMode } from "@/core/ui/layers/Layer";
import { FILL, group, type PartsOf, rect, skin } from "@/engine";
import type { StoryNode } from "@/guide/story/StoryNode";
import { StoryDialog } from "@/guide/story/views/StoryDialog";
import { skipButton } from "@/guide/story/views/skipButton";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { colors } from "@/widgets/theme";
import type { CoupleLine } from "../coupleStory";
import { CpNpcForceTextItem } from "./CpNpcForceTextItem";

const LINE_PITCH = 120;
const HALF_PITCH = LINE_PITCH / 2;
const SEAL_GAP = 80;
const SEAL = { width: 200, height: 160 };
const SEAL_MS = 5000;
/** Clear of the first of three lines. */
const SKIP_TOP = 250;

const talkSkin = skin("CpNpcForceTextView", () => {
  const curtain = rect({ ...FILL, fillColor: colors.well, fillAlpha: 0.6 });
  const skipBtn = skipButton().set({ top: SKIP_TOP });
  return { root: group(FILL, curtain, skipBtn), parts: { skipBtn } };
});

/** The talk with the spirit spouse. A seal may end it, which the player taps or which breaks by itself. */
export class CpNpcForceTextView extends StoryDialog<PartsOf<typeof talkSkin>, CoupleLine> {
  protected readonly layerMode = LayerMode.Cover;
  private seal: Pick<StoryNode, "effName" | "effpart"> | undefined;
  /**
   * Lines that have not begun yet. It reaches 0 when the last one starts, not when that one has
   * been read.
   */
  private linesLeft = 0;
  private isOver = false;

  constructor() {
    super("CpNpcForceTextView", talkSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.skipBtn, () => App.story.skipStory());
    // A tap while lines are still to come does nothing; only the skip button cuts the talk short
    // then.
    this.onTap(this, () => {
      if (this.linesLeft === 0) this.endTalk();
    });
  }

  /** A line without words would never end. */
  protected linesOf({ coupleLines = [] }: StoryNode): readonly CoupleLine[] {
    return coupleLines.filter(({ text }) => text);
  }

  /**
   * Counts `this.lines` rather than the node's own list, since `linesOf` drops the lines without
   * text and a count with them in it would not come down to 0.
   */
  protected override begin({ effName, effpart }: StoryNode): void {
    this.linesLeft = this.lines.length;
    if (effName) this.seal = { effName, effpart };
  }

  protected showLine(line: CoupleLine, index: number): void {
    // Equals the middle of the stage - 60 * lines + 120 * index, which centres the stack. Three
    // lines start at -180, -60 and +60 from the middle.
    const y = StageManager.stageHeightHalf - HALF_PITCH * (this.lines.length - index) + HALF_PITCH * index;
    // Lowered before the line is shown, so that during the last line a tap already finds 0.
    this.linesLeft--;
    this.addChild(new CpNpcForceTextItem().set({ y })).show(line, () => {
      if (this.linesLeft > 0) this.nextLine();
      else this.endTalk();
    });
  }

  /** Once the last line has begun, by a tap or when it has been read. */
  private endTalk(): void {
    // A tap on the last line leaves its reading timer running, and that timer calls here again.
    // Without this check the seal would be added twice or the story moved on twice.
    if (this.isOver) return;
    this.isOver = true;
    if (this.seal) this.showSeal(this.seal);
    else this.nextLine();
  }

  private showSeal({ effName = "", effpart }: Pick<StoryNode, "effName" | "effpart">): void {
    // Below the stack: with three lines the seal starts 60 * 3 + 80 = 260 under the middle of the
    // stage.
    const y = StageManager.stageHeightHalf + HALF_PITCH * this.lines.length + SEAL_GAP;
    const place = this.addChild(group({ ...SEAL, horizontalCenter: 0, y, touchThrough: false }));
    const bones = new BonesDisplay(IconManager.getBonesByName(effName));
    place.addChild(bones.set({ x: SEAL.width / 2, y: SEAL.height / 2 }));
    bones.play(effpart);
    // From here the tap or the wait of 5000 ms moves the story on, in place of the call that
    // `endTalk` makes when there is no seal.
    this.onTap(place, () => this.nextLine());
    this.nextLineAfter(SEAL_MS);
  }
}
