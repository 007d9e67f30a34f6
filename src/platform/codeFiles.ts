/** All of a phone's code is on the phone. */
export {};
