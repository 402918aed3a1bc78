/** Fills an amount in where the token stands. While there is none yet, the bracket that would tell of it is left out. */
export function fillAmount(desc: string, token: string, amount: number): string {
  const bracket = new RegExp(`（[^（）]*${token.replace(/[{}]/g, "\\$&")}[^（）]*）`);
  return (amount ? desc : desc.replace(bracket, "")).replace(token, String(amount));
}
