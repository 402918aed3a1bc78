/*
 * Draws the boxes of one pet: its pictures, how many are ready, the food held against the food
 * needed, and a button to open those of several pets at once. `show` fills in everything and
 * remembers the pet, which the tap on the box then uses. The component listens to no model events
 * itself, so its owner must call `show` again when counts change.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Component, column, group, image, type PartsOf, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { ClaimState } from "@/widgets/kit/claimState";
import { goldPill, ONE_LINE, outlinedText, smallButton, spacing, valueText } from "@/widgets/theme";
import { MountSeaPetMsgProxy } from "../MountSeaPetMsgProxy";
import { boxContents, boxFood } from "../petRules";
import { seaPetBoxName, seaPetTalent } from "../seaPetArt";

const WIDTH = 140;

const boxSkin = skin("SeaPetBox", () => {
  const nameImg = image();
  const talentImg = image();
  const boxBtn = awardBox();
  const readyLab = valueText({ wordWrap: false });
  const bubble = goldPill({ left: -14, top: -2, height: 26, touchEnabled: false }, readyLab);
  const countLab = outlinedText({ ...ONE_LINE, width: WIDTH });
  const foodLab = outlinedText({ ...ONE_LINE, width: WIDTH });
  const allBtn = smallButton("mspet_open_all");
  return {
    root: column(
      { width: WIDTH, justify: "center", align: "center", gap: spacing.xs },
      nameImg,
      talentImg,
      group(boxBtn, bubble),
      countLab,
      foodLab,
      allBtn,
    ),
    parts: { nameImg, talentImg, boxBtn, bubble, readyLab, countLab, foodLab, allBtn },
  };
});

/** The boxes that an owned pet brings for its food. A tap opens those that are ready, or else shows what one holds. */
export class SeaPetBox extends Component<PartsOf<typeof boxSkin>> {
  private pet: UpgradeTemp | undefined;

  constructor() {
    super(boxSkin);
    this.name = "SeaPetBox";
    // Until `show` has run there is no pet, and a tap does nothing.
    this.parts.boxBtn.on("tap", () => this.pet && openOrPreview(this.pet));
    this.parts.allBtn.on("tap", () => MountSeaPetMsgProxy.sendOneKeyGet());
  }

  show(pet: UpgradeTemp): void {
    const { nameImg, talentImg, boxBtn, bubble, readyLab, countLab, foodLab, allBtn } = this.parts;
    nameImg.source = seaPetBoxName(pet.sonType);
    talentImg.source = seaPetTalent(pet.sonType);
    const { tid, count } = boxFood(pet);
    const ready = App.mspet.getBoxNum(pet.sonType);
    // Keeps the tap handler in step with what is drawn; without this a tap would open boxes of the
    // pet shown before.
    this.pet = pet;
    bubble.visible = ready > 0;
    readyLab.text = String(ready);
    countLab.text = Language.getString("mspet02", ready);
    // The state follows `getBoxNum`, as the bubble and the count do, whereas a tap is decided by
    // `boxesToOpen`. Whoever changes one of these counts must check the other.
    boxBtn.state = ready > 0 ? ClaimState.Claimable : ClaimState.Unreached;
    foodLab.text = Language.getString("mspet01", App.goods.getCountByTId(tid), count);
    // Counts the pets with boxes to open, not the boxes: one pet with five keeps the button
    // hidden, two pets with one each bring it up. The pet shown need not be among them.
    allBtn.visible = App.mspet.getAllTemp().filter(({ sonType }) => App.mspet.boxesToOpen(sonType) > 0).length > 1;
  }
}

function openOrPreview(pet: UpgradeTemp): void {
  // The count is read afresh at the tap, so the choice between request and preview does not depend
  // on when the box was last drawn.
  if (App.mspet.boxesToOpen(pet.sonType) > 0) MountSeaPetMsgProxy.sendGetBox(pet.sonType);
  else void App.ui.showPopup("PreviewFrame", boxContents(pet));
}
