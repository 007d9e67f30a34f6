interface Told {
  businessName: string;
  adress: string;
}

/** What stands in the place of a shop's name: members read of the neighbour's own only once they write to each other. */
export const neighbourIn = (town: string): string => `${town} 이웃`;

/** Whether news are told by a neighbour. They name no more of where they are than their town, also if they run a shop. */
export const isNeighbours = ({ businessName, adress }: Told): boolean =>
  adress !== '' && businessName === neighbourIn(adress.trim().split(/\s+/).at(-1) ?? '');
