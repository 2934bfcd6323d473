/** Price of one month of membership, in hundredths of a yuan. */
export const MONTHLY_PRICE = 1500;
