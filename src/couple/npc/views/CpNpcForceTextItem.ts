/*
 * Shows one line of the talk as a head with a speech bubble beside it, mirrored by the side of the
 * speaker. `show` fills in the speaker, places the parts, slides the whole line in and starts the
 * typing at the same time. When the last letter is out, a pause for reading follows, and then the
 * caller's `done` runs, which makes the line the clock of the talk.
 */
import { App } from "@/core/App";
import { Component, Ease, FILL, group, image, type PartsOf, skin, Tween, ticker } from "@/engine";
import { storyArt } from "@/guide/story/StoryNode";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, ONE_LINE, outlinedText, textSizes } from "@/widgets/theme";
import type { CoupleLine } from "../coupleStory";

const SIZE = { width: 470, height: 104 };
const HEAD = 78;
/**
 * The bubble takes what the head and a gap of 8 leave: 470 - 78 - 8 = 384 wide.
 */
const BUBBLE = { width: SIZE.width - HEAD - 8, height: 76 };
const PLAIN_BUBBLE = 4;
const TEXT_COLOR = "0xb80086";

const ENTRY_MS = 300;
const LETTER_MS = 60;
const READING_MS = 900;

const lineSkin = skin("CpNpcForceTextItem", () => {
  const head = headView({ size: HEAD, bottom: 0 });
  const bubbleImg = image(FILL);
  const textTxt = bodyText({ left: 26, right: 20, verticalCenter: 0, size: textSizes.body, bold: true });
  const bubble = group({ ...BUBBLE, bottom: 0 }, bubbleImg, textTxt);
  const nameTxt = outlinedText({ ...ONE_LINE, top: 0, width: BUBBLE.width - 20 });
  const root = group({ ...SIZE, horizontalCenter: 0 }, head, bubble, nameTxt);
  return { root, parts: { head, bubble, bubbleImg, textTxt, nameTxt } };
});

/** One line of the talk with the spirit spouse, which types itself. */
export class CpNpcForceTextItem extends Component<PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  /** Calls back when there has been time to read it. */
  show(line: CoupleLine, done: () => void): void {
    const { bubble, bubbleImg, textTxt, nameTxt, head } = this.parts;
    const { direction, color = TEXT_COLOR, backtype = PLAIN_BUBBLE } = line;
    // A direction of 1 gives near = left and far = right, so the head sits at left 0 and the
    // bubble at left 86. With -1 both are measured from the right.
    const [near, far] = direction > 0 ? (["left", "right"] as const) : (["right", "left"] as const);
    const besideHead = { [near]: HEAD + 8, [far]: undefined };
    this.showSpeaker(line);
    head.set({ [near]: 0, [far]: undefined });
    bubble.set(besideHead);
    nameTxt.set({ ...besideHead, textAlign: near });
    bubbleImg.set({ source: storyArt(`pop_${backtype}`), scaleX: direction });
    // `Number` reads the "0x" form as hexadecimal; a colour written as "#b80086" would become NaN.
    textTxt.textColor = Number(color);
    // The line comes in from the speaker's own side: direction 1 starts 40 to the left, -1 starts
    // 40 to the right.
    Tween.get<CpNpcForceTextItem>(this.set({ alpha: 0, shiftX: -40 * direction })).to(
      { alpha: 1, shiftX: 0 },
      ENTRY_MS,
      Ease.sineOut,
    );
    this.type(line.text, done);
  }

  private showSpeaker({ direction, name, sex, hfrm, headIcon }: CoupleLine): void {
    const { head, nameTxt } = this.parts;
    const me = App.playerVo;
    nameTxt.text = name ?? me.name;
    // The player's own head is used only on the right side and without a `headIcon`. A `headIcon`
    // there marks another speaker, whose sex counts as 1 when the line does not give it.
    if (direction > 0 || headIcon) head.setData(sex ?? 1, hfrm, headIcon);
    else head.setData(me.sex, me.currentFrame, me.currentHead, me.vip, me.svip);
  }

  private type(text: string, done: () => void): void {
    let shown = 0;
    // One more character appears per tick, so a text of 10 takes 600 ms, and `done` follows 900 ms
    // after that.
    const stop = ticker.every(LETTER_MS, () => {
      this.parts.textTxt.text = text.slice(0, ++shown);
      if (shown < text.length) return;
      stop();
      this.own(ticker.after(READING_MS, done));
    });
    // Owned as well as stopped from within, so that a line disposed of halfway does not go on
    // typing.
    this.own(stop);
  }
}
