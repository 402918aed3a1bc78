/*
 * Draws one opponent on a pedestal with name, power and a speech bubble, and below them either a
 * challenge button or, once beaten, a stamp above the feet. The skin builds all parts once; `show`
 * then refills them as often as new data comes. It remembers the last opponent, so that the figure
 * and the bubble are redone only for another `uid`. A tap goes straight to the callback given to
 * the constructor, and the card decides nothing about the fight.
 */
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type Button, Component, column, group, type PartsOf, skin } from "@/engine";
import { glassPanel, glow, ONE_LINE, outlinedText, pedestal, smallPrimaryButton, stamp } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureView } from "@/world/avatar/figures/FigureView";
import type { Opponent } from "./Opponent";
import { YunyouPPGroup } from "./YunyouPPGroup";

const CARD = { width: 244, height: 226 } as const;
/**
 * Height of the figure's feet above the card's bottom. The pedestal starts 22 lower, at 54, and
 * the stamp 16 higher, at 92, so all three move together when this changes.
 */
const FEET = 76;
/** Somebody stands right of the middle, to leave room for what is said. */
const STAND = { horizontalCenter: 8 } as const;

const opponentSkin = (id: string) =>
  skin(id, () => {
    const figure = new FigureView().set({ scaleX: 0.49, scaleY: 0.49 });
    const nameTxt = outlinedText({ ...ONE_LINE, textAlign: "center" });
    const capTxt = outlinedText({ ...ONE_LINE, textAlign: "center" });
    const bubble = new YunyouPPGroup().set({ x: 23, y: 2 });
    const challengeBtn = smallPrimaryButton("task_challenge", { horizontalCenter: 0, bottom: 2 });
    const beatenImg = stamp("yunyou_beaten", "red", { horizontalCenter: 0, bottom: FEET + 16 });
    const place = group(
      CARD,
      glassPanel({ left: 0, right: 0, top: 0, bottom: 22 }),
      glow({ ...STAND, bottom: 40, width: 220, height: 200 }),
      pedestal({ ...STAND, bottom: FEET - 22, width: 130, height: 44 }),
      group({ ...STAND, bottom: FEET, width: 0, height: 0 }, figure),
      column({ left: 4, right: 4, bottom: 47, gap: 0 }, nameTxt, capTxt),
      bubble,
      challengeBtn,
      beatenImg,
    );
    return { root: place, parts: { figure, nameTxt, capTxt, bubble, challengeBtn, beatenImg } };
  });

/** Somebody whom the player may fight. */
export class OpponentCard extends Component<PartsOf<ReturnType<typeof opponentSkin>>> {
  private opponent: Opponent | undefined;

  constructor(id: string, challenge: () => void) {
    super(opponentSkin(id));
    this.parts.challengeBtn.on("tap", challenge, this);
  }

  get challengeBtn(): Button<object> {
    return this.parts.challengeBtn;
  }

  show(opponent: Opponent | undefined): void {
    const { figure, nameTxt, capTxt, bubble, challengeBtn, beatenImg } = this.parts;
    // Has to be worked out before the field is overwritten below. Showing `undefined` clears the
    // field, so the same opponent counts as new afterwards.
    const isNew = opponent?.uid !== this.opponent?.uid;
    this.opponent = opponent;
    this.visible = opponent !== undefined;
    if (!opponent) return;
    const { name, cap, beaten } = opponent;
    if (isNew) {
      FigureUtils.updateAvatar(opponent, figure, HidePart.Mount);
      // The bubble starts a tween each time it is shown, so a mere refresh of the same opponent
      // must not get here.
      bubble.show(opponent);
    }
    nameTxt.text = name;
    capTxt.text = Language.getString("yunyou_power", StringUtil.formatNumber_4(cap));
    challengeBtn.visible = !beaten;
    beatenImg.visible = beaten;
  }
}
