import { CollegeType } from "@/guild/college/rules";
import { COLLEGE_TYPE } from "@/guild/model/college";
import { itemOf } from "../advance/shared/RowBook";

/** What the college takes for levels, advances, elements and stars. */
export const CollegeGoods = {
  page: itemOf(COLLEGE_TYPE),
  leaf: itemOf(CollegeType.Advance),
  element: itemOf(CollegeType.Element),
  star: itemOf(CollegeType.Star),
} as const;
