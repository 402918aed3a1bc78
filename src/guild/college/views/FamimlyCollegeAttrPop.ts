/*
 * Lists the attributes that one college page of a discipline gives, under a title chosen by the
 * page.
 */
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import type { Discipline } from "../../model/college";
import { CollegePage, pageAttrs } from "../rules";

const TITLES: Record<CollegePage, string> = {
  [CollegePage.Upgrade]: "familycollege12",
  [CollegePage.Elements]: "familycollege13",
  [CollegePage.Stars]: "familycollege14",
};

/** All that one page of a discipline gives. */
export class FamimlyCollegeAttrPop extends AttrbutBaseFrame {
  private shown: [page: CollegePage, discipline: Discipline] | undefined;

  /**
   * The pair is stored before the base class runs, so an update made from there already finds it.
   * If either argument is missing, no pair is kept.
   */
  override preData(page?: CollegePage, discipline?: Discipline): void {
    this.shown = page && discipline && [page, discipline];
    super.preData();
  }

  protected override updateView(): void {
    // Without a pair there is neither title nor attributes to work out, so the frame is left as it
    // is.
    if (!this.shown) return;
    const [page, discipline] = this.shown;
    this.parts.titleLab.text = Language.getString(TITLES[page]);
    this.showAttr(pageAttrs(page, discipline));
  }
}
