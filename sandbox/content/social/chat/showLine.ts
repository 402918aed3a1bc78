/** The text of a line that shows something of the sender's, with the link to it. The last place is for how far it has come. */
export const showLine = (reached: string): string =>
  `我的<a href="event:show"><font color={} stroke=1 strokeColor={}><u>【{}】</u></font></a>${reached}，大家来看看！`;
