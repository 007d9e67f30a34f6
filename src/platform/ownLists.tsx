/** On a phone whatever covers the screen has lists of its own. */
export { Fragment as OwnLists } from 'react';
