/*
 * Presents the two camps with their scores for a moment as the player enters the war. The skin
 * builds both sides alike and holds the timeline that fades them in and out; the view fills them
 * from `App.lx.lxwMapInfo` and removes itself when the timeline is done.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { CENTER, column, FILL, group, image, type PartsOf, row, skin, timeline, track } from "@/engine";
import { colors, heading, ONE_LINE, outlinedText, spacing } from "@/widgets/theme";
import { Camp } from "../battlefield";
import { campArt } from "../warArt";

const CREST = 130;
const SHOW_MS = { rise: 260, stay: 1400, fade: 260 };

const enterSkin = skin("MapLXWarEnterScoreTips", () => {
  // One side: the crest above its score. Both are handed out singly as well, since `updateView`
  // dims the one and colours the other.
  const camp = (type: number) => {
    const crest = image(campArt.crest(type), { width: CREST, height: CREST, alignSelf: "center" });
    const scoreTxt = outlinedText({ ...ONE_LINE, size: 22 });
    return { crest, scoreTxt, view: column({ gap: spacing.xs, width: 180 }, crest, scoreTxt) };
  };
  const [red, blue] = [camp(Camp.Red), camp(Camp.Blue)];
  const sideTxt = heading({ ...ONE_LINE, size: 26 });
  const content = column({ ...CENTER, gap: spacing.lg }, row({ gap: spacing.lg }, red.view, blue.view), sideTxt);
  // Shrinks into place while it appears, then stays and fades: 260 + 1400 + 260, or 1920 ms in
  // all.
  const show_mc = timeline(
    track(content, (tween) =>
      tween
        .set({ alpha: 0, zoom: 1.4 })
        .to({ alpha: 1, zoom: 1 }, SHOW_MS.rise)
        .wait(SHOW_MS.stay)
        .to({ alpha: 0 }, SHOW_MS.fade),
    ),
  );
  return {
    root: group(FILL, content),
    parts: {
      redCrest: red.crest,
      redTxt: red.scoreTxt,
      blueCrest: blue.crest,
      blueTxt: blue.scoreTxt,
      sideTxt,
      show_mc,
    },
  };
});

/** Shows whoever enters the war for which camp he fights, and how the two stand. */
export class MapLXWarEnterScoreTips extends PopUI<PartsOf<typeof enterSkin>> {
  constructor() {
    super("MapLXWarEnterScoreTips", enterSkin);
  }

  /** It goes by itself, so a tap beside it doesn't close it. */
  override enabelTouchClose(): boolean {
    return true;
  }

  protected override openEffect(): void {
    this.parts.show_mc.play();
  }

  protected override initData(): void {
    this.parts.show_mc.on("complete", () => this.dispose());
    // Map info or scores may arrive while it is showing, so the texts follow them without
    // restarting the timeline.
    this.refreshOn([GEvent.LXW_MAP_INFO, GEvent.LXW_MAP_SCORE], this.updateView);
    // Leaving the scene ends it early, since the timeline would otherwise run on over the next
    // one.
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
    this.updateView();
  }

  private updateView(): void {
    const { redCrest, redTxt, blueCrest, blueTxt, sideTxt } = this.parts;
    // Scores that haven't arrived yet count as 0.
    const { camp, score_1 = 0, score_2 = 0 } = App.lx.lxwMapInfo;
    // Decides both sides at once: one's own camp gets gold text and a full crest, the other plain
    // text and a crest at 0.55. Whatever is not red is drawn as blue.
    const isRed = camp === Camp.Red;
    redTxt.set({ text: Language.getString("soaring06", score_1), textColor: isRed ? colors.textGold : colors.text });
    blueTxt.set({ text: Language.getString("soaring06", score_2), textColor: isRed ? colors.text : colors.textGold });
    redCrest.alpha = isRed ? 1 : 0.55;
    blueCrest.alpha = isRed ? 0.55 : 1;
    sideTxt.text = Language.getString(`lxw_camp_${camp}`);
  }
}
