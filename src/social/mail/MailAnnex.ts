/** The goods of a mail: the ids and counts of up to four. */
export class MailAnnex {
  annex1?: number;
  annex2?: number;
  annex3?: number;
  annex4?: number;
  count1?: number;
  count2?: number;
  count3?: number;
  count4?: number;
}
