let isReachable = true;

export const moveOutOfReach = (isOut: boolean) => {
  isReachable = !isOut;
};

export const canReachInternet = async (): Promise<boolean> => isReachable;
