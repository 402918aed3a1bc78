/*
 * Registers the login screens' two showcase skeletons, a cyan male and a pink female, under their
 * bone names.
 */
import { Sex } from "@/core/utils/StringConst";
import { BONES_MAN, BONES_WOMAN } from "@/login/kit/loginArt";
import { defineContent } from "../build/defineContent";
import { showcase } from "../world/doll/showcase";

export default defineContent({
  skeletons: {
    [BONES_MAN]: showcase(Sex.BOY, "cyan"),
    [BONES_WOMAN]: showcase(Sex.GIRL, "pink"),
  },
});
