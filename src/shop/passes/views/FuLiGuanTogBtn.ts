/*
 * Gives a pass its tab button: the label comes from its track, and the callback picks one of two
 * icons by whether the tab is selected.
 */
import { Language } from "@/core/text/Language";
import { IconTabButton } from "@/widgets/frame/IconTabButton";
import { getFuLiGuanTogIcon, getFuLiGuanTogUnselIcon } from "../passArt";
import { passTracks } from "../passTracks";

/** The tab of a pass. */
export class FuLiGuanTogBtn extends IconTabButton {
  constructor(passType: number) {
    super(Language.getString(passTracks.find(passType)?.name ?? ""), (selected) =>
      (selected ? getFuLiGuanTogIcon : getFuLiGuanTogUnselIcon)(passType),
    );
  }
}
