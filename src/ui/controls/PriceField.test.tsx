/*
 * Types whole texts into a price field and checks the price handed on, the text left standing and
 * the hint below it. `Form` holds the price as a page would, so each change comes back to the
 * field as a prop.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { PriceField } from './PriceField';

const handedOn = jest.fn();

function Form({ first = null }: { first?: number | null }) {
  const [price, setPrice] = useState(first);
  const change = (read: number | null) => {
    handedOn(read);
    setPrice(read);
  };
  return <PriceField label="가격" missing="가격을 적어 주세요" highest={9_999_999} price={price} onChange={change} />;
}

const field = () => screen.getByLabelText<HTMLInputElement>('가격');
const type = (text: string) => fireEvent.change(field(), { target: { value: text } });

// For '12,0000' the commas are dropped, 120000 is read, and the field writes it anew as '120,000'.
// An undefined hint means that no status is drawn.
test.each([
  ['12,0000', 120_000, '120,000', undefined],
  ['12,00', 1200, '1,200', undefined],
  ['5.5', 5500, '5.5', '표시: 5,500원'],
  ['1만2천원', 12_000, '1만2천원', '표시: 12,000원'],
  // The caret stays where a figure was put in.
  ['12,5000', 125_000, '12,5000', '표시: 125,000원'],
  ['5000~6000', null, '5000~6000', '가격 하나만 숫자로 적어 주세요'],
  ['', null, '', '가격을 적어 주세요'],
])('who makes "%s" of 12,000 means %j', (text, price, shown, hint) => {
  render(<Form first={12_000} />);
  type(text);
  expect(handedOn).toHaveBeenLastCalledWith(price);
  expect(field().value).toBe(shown);
  expect(screen.queryByRole('status')?.textContent).toBe(hint);
});

test('a figure too many is not taken', () => {
  render(<Form first={1_234_567} />);
  handedOn.mockClear();
  // This reads as 12,345,678, above the highest 9,999,999, so the field returns before it stores
  // or hands on anything.
  type('1,234,5678');
  expect(handedOn).not.toHaveBeenCalled();
  expect(field().value).toBe('1,234,567');
});
