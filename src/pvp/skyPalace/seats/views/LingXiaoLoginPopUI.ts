/*
 * Announces in a small panel that the holder of a seat has come online. preData keeps the seat and
 * the holder, initData turns them into head, title and sentence, and openEffect places the panel
 * and plays the entry. preData has to come before initData, which otherwise leaves the parts
 * unfilled.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { column, Ease, escapeMarkup, type PartsOf, skin, timeline, track } from "@/engine";
import type { PersonCard } from "@/social/people/PersonCard";
import { headView } from "@/widgets/names/BaseHeadView";
import { bodyText, goldPanel, spacing, title } from "@/widgets/theme";

const PLACE = { horizontalCenter: 0, verticalCenter: -150 } as const;
/** The panel opens, the holder steps in, and then the herald speaks. */
const ENTRY = { panelMs: 200, headMs: 320, wordsMs: 260 };

const loginSkin = skin("LingXiaoLoginPopUI", () => {
  const head = headView({ size: 84, alignSelf: "center" });
  const titleTxt = title({ textAlign: "center" });
  const descTxt = bodyText({ textAlign: "center" });
  const root = goldPanel(
    { width: 420, padding: spacing.lg, align: "stretch" },
    titleTxt,
    column({ align: "center" }, head),
    descTxt,
  );
  // The three tracks run on one clock, and the waits put them in sequence: the panel opens from 0
  // to 200 ms, the head lands from 200 to 520, and the words fade in from 520 to 780.
  const show_mc = timeline(
    track(root, (tween) => tween.set({ alpha: 0, zoom: 0.6 }).to({ alpha: 1, zoom: 1 }, ENTRY.panelMs, Ease.backOut)),
    track(head, (tween) =>
      tween.set({ alpha: 0, zoom: 2 }).wait(ENTRY.panelMs).to({ alpha: 1, zoom: 1 }, ENTRY.headMs, Ease.cubicOut),
    ),
    track(descTxt, (tween) =>
      tween
        .set({ alpha: 0 })
        .wait(ENTRY.panelMs + ENTRY.headMs)
        .to({ alpha: 1 }, ENTRY.wordsMs),
    ),
  );
  return { root, parts: { head, titleTxt, descTxt, show_mc } };
});

/** Tells that the holder of a seat has come. */
export class LingXiaoLoginPopUI extends PopUI<PartsOf<typeof loginSkin>> {
  private arrival: [seat: number, holder: PersonCard] | undefined;

  constructor() {
    super("LingXiaoLoginPopUI", loginSkin);
  }

  override preData(seat: number, holder: PersonCard): void {
    this.arrival = [seat, holder];
  }

  /** Nobody has asked for it, so a tap that was meant for the map must not close it unread. */
  override enabelTouchClose(): boolean {
    return this.parts.show_mc.playing;
  }

  protected override openEffect(): void {
    this.set(PLACE);
    // The entry is played only if the player's settings allow tweens.
    if (App.gamesetting.tweenPlay) this.parts.show_mc.play();
  }

  protected override initData(): void {
    if (!this.arrival) return;
    const [seat, holder] = this.arrival;
    const { head, titleTxt, descTxt } = this.parts;
    // Seat 2 reads `yc_27_2`. The same text serves as the heading and as a part of the sentence
    // below.
    const title = Language.getString(`yc_27_${seat}`);
    head.player = holder;
    titleTxt.text = title;
    // The sentence is parsed as markup, so a name holding markup characters has to be escaped or
    // it would be read as tags.
    descTxt.richText = Language.getString("yc_25", escapeMarkup(holder.name), title);
  }
}
