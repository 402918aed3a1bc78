/*
 * Sets up the shared name dialog for Athena, with `isGoddessName` and `MOST_NAME_LENGTH` as its
 * limits and `AthenaMsgProxy.rename` as its way out.
 */
import { NamePop } from "@/widgets/kit/NamePop";
import { AthenaMsgProxy } from "../AthenaMsgProxy";
import { MOST_NAME_LENGTH } from "../protocol";
import { isGoddessName } from "../rules";

export class AthenaRenamePop extends NamePop {
  constructor() {
    super("AthenaRenamePop", {
      title: "athena_btn_name",
      hint: "athena_name_hint",
      maxChars: MOST_NAME_LENGTH,
      isName: isGoddessName,
      rename: (name) => AthenaMsgProxy.rename(name),
    });
  }
}
