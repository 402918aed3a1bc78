/** A ring as its icon and its tip show it. */
export interface CpRingVO {
  /** Whose it is. */
  roleName: string;
  grade: number;
}
