import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Component, column, image, type PartsOf, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { ClaimState } from "@/widgets/kit/claimState";
import { ONE_LINE, outlinedText, smallButton, spacing } from "@/widgets/theme";
import { MountSeaPetMsgProxy } from "../MountSeaPetMsgProxy";
import { boxFood } from "../petRules";
import { seaPetBoxName } from "../seaPetArt";

const WIDTH = 140;

const boxSkin = skin("SeaPetBox", () => {
  const nameImg = image();
  const boxBtn = awardBox();
  const foodLab = outlinedText({ ...ONE_LINE, width: WIDTH });
  const countLab = outlinedText({ ...ONE_LINE, width: WIDTH });
  const allBtn = smallButton("mspet_open_all");
  return {
    root: column(
      { width: WIDTH, justify: "center", align: "center", gap: spacing.xs },
      nameImg,
      boxBtn,
      countLab,
      foodLab,
      allBtn,
    ),
    parts: { nameImg, boxBtn, foodLab, countLab, allBtn },
  };
});

/** The boxes that an owned pet brings for its food. */
export class SeaPetBox extends Component<PartsOf<typeof boxSkin>> {
  private pet = 0;

  constructor() {
    super(boxSkin);
    this.name = "SeaPetBox";
    this.parts.boxBtn.on("tap", () => App.mspet.boxesToOpen(this.pet) > 0 && MountSeaPetMsgProxy.sendGetBox(this.pet));
    this.parts.allBtn.on("tap", () => MountSeaPetMsgProxy.sendOneKeyGet());
  }

  show(pet: UpgradeTemp): void {
    const { nameImg, boxBtn, foodLab, countLab, allBtn } = this.parts;
    nameImg.source = seaPetBoxName(pet.sonType);
    const { tid, count } = boxFood(pet);
    const ready = App.mspet.getBoxNum(pet.sonType);
    this.pet = pet.sonType;
    boxBtn.state = ready > 0 ? ClaimState.Claimable : ClaimState.Unreached;
    foodLab.text = Language.getString("mspet01", App.goods.getCountByTId(tid), count);
    countLab.text = Language.getString("mspet02", ready);
    allBtn.visible = App.mspet.getAllTemp().filter(({ sonType }) => App.mspet.boxesToOpen(sonType) > 0).length > 1;
  }
}
