import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { LayerMode } from "@/core/ui/layers/Layer";
import { Ease, type PartsOf, Tween, ticker } from "@/engine";
import { getStoryHead, heroRole, type StoryLine, type StoryNode } from "../StoryNode";
import { funcDialogSkin } from "./FuncDialogView.skin";
import { StoryDialog } from "./StoryDialog";

const LETTER_MS = 45;
/** A line that nobody taps away goes by itself, while somebody is there to read it. */
const READING_MS = 2200;
/** Whoever has just opened or touched a page that shows is there. */
const PRESENCE_MS = 60_000;
/** The game is an idle one, and goes on in the end although nobody comes. */
const LONGEST_WAIT_MS = 180_000;
const ENTRANCE = { shift: 40, ms: 220 };

/** Talk between pictured speakers, with the player on the left. A tap finishes the line, and the next one goes on. */
export class FuncDialogView extends StoryDialog<PartsOf<typeof funcDialogSkin>, StoryLine> {
  protected readonly layerMode = LayerMode.Plain;
  private words = "";
  private letters = 0;
  private readonly shownAt = ticker.now;

  constructor() {
    super("FuncDialogView", funcDialogSkin);
  }

  /** How many letters of the line have been written. */
  get written(): number {
    return this.letters;
  }

  set written(letters: number) {
    this.letters = letters;
    this.parts.lineTxt.text = this.words.slice(0, Math.ceil(letters));
  }

  protected override initEvent(): void {
    this.onTap(this.parts.shade, this.hurry);
    this.onTap(this.parts.box, this.hurry);
    this.onTap(this.parts.skipBtn, () => App.story.skipStory());
  }

  protected linesOf(node: StoryNode): readonly StoryLine[] {
    return node.dialogList ?? [];
  }

  protected showLine(line: StoryLine, index: number): void {
    if (index === 0 || line.role !== this.lines[index - 1]?.role) this.showSpeaker(line);
    if (line.voice) App.sound.playEff(line.voice, 1, false, true);
    this.words = line.text;
    this.written = 0;
    const writingMs = line.text.length * LETTER_MS;
    Tween.removeTweens(this);
    Tween.get<FuncDialogView>(this).to({ written: line.text.length }, writingMs);
    this.nextLineAfter(writingMs + READING_MS);
  }

  protected override mayPass(): boolean {
    const restTime = Math.min(StageManager.stage.touches.restTime, ticker.now);
    return (!document.hidden && restTime < PRESENCE_MS) || ticker.now - this.shownAt > LONGEST_WAIT_MS;
  }

  private showSpeaker({ name, role }: StoryLine): void {
    const { roleImg, namePlate, speakerTxt, box } = this.parts;
    const isPlayer = role === undefined;
    speakerTxt.text = name ?? App.playerVo.name;
    roleImg.source = getStoryHead(role ?? heroRole(App.playerVo.sex));
    roleImg.x = isPlayer ? 0 : box.width - roleImg.width;
    namePlate.x = roleImg.x + (roleImg.width - namePlate.width) / 2;
    Tween.removeTweens(roleImg);
    roleImg.set({ alpha: 0, shiftX: isPlayer ? -ENTRANCE.shift : ENTRANCE.shift });
    Tween.get(roleImg).to({ alpha: 1, shiftX: 0 }, ENTRANCE.ms, Ease.sineOut);
  }

  private hurry(): void {
    Tween.removeTweens(this);
    if (this.written < this.words.length) this.written = this.words.length;
    else this.nextLine();
  }
}
