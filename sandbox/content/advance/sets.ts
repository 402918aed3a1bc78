/*
 * Words the raising of sets by stars, leaving `{}` for the values.
 */
import { defineContent } from "../build/defineContent";

export default defineContent({
  texts: {
    sets_star_up: "升星",
    sets_needs_pieces: "全部部件达到{}星后方可提升",
    sets_progress: "全部部件达到{}星：<font color={}>{}/{}</font>",
    shikigami159: "{}/{}",
  },
});
