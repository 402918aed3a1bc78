/*
 * Draws one fighter and keeps its life during a battle. `setData` fills the life and sets the
 * figure upright, each `bruise` lowers the life and moves the bar, and `die` tells the battle
 * layer whether to stop. The side given at construction decides which way the figure looks and
 * falls, and which emoticon it shows. The view moves only its inner holder; the layer moves the
 * view as a whole.
 */
import { App } from "@/core/App";
import { GObj } from "@/core/pools/GObj";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { inPercent } from "@/core/utils/shares";
import { column, Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumViewCritAction } from "@/widgets/numbers/NumViewCritAction";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { colors, ONE_LINE, outlinedText, themeImage } from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { MapEmoticonPop } from "@/world/chat/MapEmoticonPop";
import { Side } from "../protocol";

export const MASCOT_SIZE = { width: 210, height: 178 } as const;
const SCALE = 0.55;
const FALL_MS = 400;
/** Kittens, an angry and a cool one. The bubble rests over the name or, where there is no room above, beside the face. */
const BUBBLES = {
  [Side.Own]: { emoticon: 108, x: MASCOT_SIZE.width / 2, y: -2 },
  [Side.Other]: { emoticon: 104, x: MASCOT_SIZE.width + 16, y: 64 },
} as const;

/**
 * A `MascotBattle` fits this shape as it is. It has no `name`, so its fighter counts as the own
 * mascot.
 */
export interface MascotFighter {
  avatar: string;
  /**
   * Both the life at the start and the full length of the bar.
   */
  hp: number;
  /** The guild's name; the player knows his own. */
  name?: string;
  grade: number;
}

const fighterSkin = skin("FamilyMascotBattleView", () => {
  const figure = new FigureView();
  // The origin lies at the bottom middle, so mirroring and falling turn the figure about its feet.
  const holder = group({ x: MASCOT_SIZE.width / 2, y: MASCOT_SIZE.height - 4, includeInLayout: false }, figure);
  const cloud = themeImage("cloud", { horizontalCenter: 0, bottom: -26 });
  const nameTxt = outlinedText(ONE_LINE);
  const hpBar = percentBar({ tone: "red", width: 120, height: 12, alignSelf: "center" });
  const head = column({ left: 0, right: 0, top: 0, gap: 2 }, nameTxt, hpBar);
  const bubble = new MapEmoticonPop().set({ visible: false, includeInLayout: false });
  return { root: group(MASCOT_SIZE, cloud, holder, head, bubble), parts: { figure, holder, nameTxt, hpBar, bubble } };
});

/** One of two fighting mascots on its cloud, with its life. */
export class FamilyMascotBattleView extends BaseUI<PartsOf<typeof fighterSkin>> {
  private life = 0;
  private full = 0;

  constructor(readonly team: Side) {
    super("FamilyMascotBattleView", fighterSkin);
  }

  /**
   * Also true before the first `setData`, as life begins at 0.
   */
  get die(): boolean {
    return this.life <= 0;
  }

  setData({ avatar, hp, name, grade }: MascotFighter): void {
    const { figure, holder, nameTxt } = this.parts;
    const title = Language.getString("fm_grade", App.fm.shownGrade(grade));
    // Kept apart from `life`, which falls, so that the bar has a fixed whole to measure against.
    this.full = hp;
    this.life = hp;
    figure.updatePart(avatar);
    // The own mascot stands on the right and looks at the other.
    holder.set({ scaleX: this.team === Side.Own ? -SCALE : SCALE, scaleY: SCALE, alpha: 1, rotation: 0 });
    // A fighter with a name is the rival and gets the warning colour; without one, the grade
    // stands alone.
    nameTxt.set({ text: name ? `${name} ${title}` : title, textColor: name ? colors.warning : colors.gain });
    this.showLife();
  }

  /** Eyes its rival, until it runs. */
  glare(): void {
    const { bubble } = this.parts;
    const { emoticon, x, y } = BUBBLES[this.team];
    bubble.preData(emoticon);
    bubble.set({ x, y, visible: true });
    bubble.parts.show_mc.play();
  }

  hush(): void {
    this.parts.bubble.visible = false;
  }

  bruise(damage: number): void {
    const { width, height } = this;
    const { x, y } = this.localToGlobal(width / 2, height / 3);
    // Life stops at 0, but the number that flies up shows the whole blow: 500 against a life of
    // 300 still reads 500.
    this.life = Math.max(0, this.life - damage);
    this.showLife();
    GObj.create(NumViewCritAction).set({ x, y }).start(damage, NumberFont.Power);
    if (!this.die) return;
    App.sound.playEff("war_lose_1");
    // Opposite signs make the two fall in opposite directions. `setData` undoes the fading and the
    // turn.
    Tween.get(this.parts.holder).to({ alpha: 0, rotation: this.team === Side.Own ? 80 : -80 }, FALL_MS, Ease.quadIn);
  }

  clear(): void {
    // The layer stops tweens on the view itself, which leaves those on the holder to be stopped
    // here.
    Tween.removeTweens(this.parts.holder);
    this.hush();
    this.parts.figure.updatePart("");
  }

  private showLife(): void {
    this.parts.hpBar.value = inPercent(this.life, this.full);
  }
}
