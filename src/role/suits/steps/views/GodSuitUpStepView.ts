import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { equipmentAttrs } from "@/core/goods/rules";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { STEP_EVENTS } from "../../redPoints";
import { pieceName } from "../../SuitOwner";
import { attrText, goalColor, inColor, memberColor } from "../../views/attrText";
import { fillPieceHead } from "../../views/pieceHead";
import type { StepSuit } from "../StepSuit";
import { upStepSkin } from "./GodSuitUpStepView.skin";

const COLOR_TAGS = /<\/?font[^>]*>/g;

/** One part of a step family: what it gives, how far its line is, and the button that puts it on or steps it up. */
export class GodSuitUpStepView extends BasePopFrame<PartsOf<typeof upStepSkin>> {
  private readonly guard = new TapGuard();
  private suit = App.equip.god;
  private part = 0;

  constructor() {
    super("GodSuitUpStepView", upStepSkin);
  }

  override preData(part: number, suit: StepSuit): void {
    this.part = part;
    this.suit = suit;
    if (this.initFinish) this.initData();
  }

  private get step(): number {
    return this.suit.getStepLvByType(this.part);
  }

  private get isMax(): boolean {
    return this.step >= this.suit.topStep;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, this.stepUp);
    this.refreshOn(STEP_EVENTS, this.initData);
  }

  protected override initData(): void {
    const lineRow = this.suit.lineRow(this.suit.getLineByEquipType(this.part));
    this.showPiece();
    if (!lineRow) return;
    this.showLineProgress(lineRow);
    this.showLineGift(lineRow);
    this.showAction();
  }

  private showPiece(): void {
    const piece = App.equip.getGoodsInfoByType(this.part, this.suit.family.bag);
    const recipe = this.step > 0 && !this.isMax ? this.suit.getCompTempByTpye(this.part) : undefined;
    fillPieceHead(this.parts, piece, piece.templateInfo?.p2 ?? 0);
    this.parts.attrs.compare(equipmentAttrs(piece), recipe && equipmentAttrs({ tid: recipe.nmat }));
  }

  private showLineProgress({ sonType: line, maxgrade }: UpgradeTemp): void {
    const { suit } = this;
    const grade = suit.getSuitGradeByLine(line);
    const target = Math.min(grade + 1, maxgrade);
    const members = suit.partsOfLine(line);
    const hasReached = (part: number) => suit.getStepLvByType(part) >= target;
    const count = members.filter(hasReached).length;
    const progress = [goalColor(count === members.length), count, members.length];
    this.parts.suitTitle.richText =
      grade > 0
        ? Language.getString("godsuit28", target, ...progress)
        : Language.getString("godsuit27", members.length, ...progress);
    this.parts.suitTxt.richText = members
      .map((part) => inColor(memberColor(hasReached(part)), pieceName(suit.shownPiece(part))))
      .join("\n");
  }

  /** An inactive line shows, in grey, what its first grade will give. */
  private showLineGift({ sonType: line, name = "", skillid }: UpgradeTemp): void {
    const { lineTitle, lineTxt } = this.parts;
    const grade = this.suit.getSuitGradeByLine(line);
    const skill = skillid ? TemplateManager.getSkillTempById(skillid + (grade || 1))?.desc : undefined;
    lineTitle.text = name;
    if (skill === undefined) lineTxt.richText = attrText(this.suit.lineAttrs(line, grade || 1), grade > 0);
    else lineTxt.richText = grade > 0 ? skill : inColor(memberColor(false), skill.replace(COLOR_TAGS, ""));
  }

  private showAction(): void {
    const { cost, bigItem, upBtn, maxTxt } = this.parts;
    const { suit, part, isMax } = this;
    const toWear = suit.getBetterGodSuitEquip(part)?.tid ?? (this.step === 0 ? suit.shownPiece(part) : 0);
    const { mat2: tid = 0, ct2: count = 0 } = suit.getCompTempByTpye(part) ?? {};
    maxTxt.visible = isMax;
    cost.set({ visible: !isMax && !toWear, cost: { tid, count } });
    bigItem.set({ visible: !isMax && toWear > 0, data: toWear ? new GoodsInfo(toWear, 1) : undefined });
    upBtn.set({ visible: !isMax, label: Language.getString(toWear ? "godsuit1" : "public088") });
    showRedPoint(upBtn, suit.canStep(part, true));
  }

  private stepUp(): void {
    const { suit, part } = this;
    const better = suit.getBetterGodSuitEquip(part);
    const recipe = suit.getCompTempByTpye(part);
    if (!this.guard.accept()) return;
    if (this.isMax || !recipe) showTip("store105");
    else if (better) {
      EquipMsgProxy.requestWear(better.id);
      showTip("soul54");
    } else if (this.step === 0) OutputAlert.show(suit.shownPiece(part), 1);
    else if (this.parts.cost.check()) {
      GoodsMsgProxy.sendComposeEquip(recipe.id, suit.family.bag);
      showTip("fashion28");
    }
  }
}
