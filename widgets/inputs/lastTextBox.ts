import { createContext, type RefObject, useContext, useEffect, useState } from 'react';
import { type View } from 'react-native';
import { createScreenStore } from '@/core/screen/screenStore';

type Box = Pick<View, 'measureInWindow'>;

const placeOf = (box: Box) =>
  new Promise<{ box: Box; left: number; top: number }>(take =>
    box.measureInWindow((left, top) => take({ box, left, top })),
  );

/**
 * Finds the last text box of a form, because only in the others can the Enter key move to the next text box. Another
 * text box may become the last one, because text boxes appear and disappear while the form is filled in.
 */
export function createTextBoxes() {
  const last = createScreenStore<Box | undefined, Box | undefined>((_before, now) => now, undefined);
  const boxes = new Set<Box>();
  let soon: ReturnType<typeof setTimeout> | undefined;

  async function findLast() {
    const places = await Promise.all([...boxes].map(placeOf));
    const [lowest] = places.sort((one, other) => other.top - one.top || other.left - one.left);
    last.change(lowest?.box);
  }
  /**
   * Finds the last text box again after text boxes have appeared or disappeared. If several do so at the same time,
   * searches only once, after all of them.
   */
  function look() {
    clearTimeout(soon);
    soon = setTimeout(() => void findLast());
  }

  return {
    last,
    join(box: Box) {
      boxes.add(box);
      look();
      return () => {
        boxes.delete(box);
        look();
      };
    },
  };
}

export const TextBoxes = createContext<ReturnType<typeof createTextBoxes> | undefined>(undefined);

/** Tells whether a text box is the last one of its form. Disabled text boxes don't count. */
export function useIsLastTextBox(place: RefObject<View | null>, isInUse: boolean): boolean {
  const boxes = useContext(TextBoxes);
  const [isLast, setIsLast] = useState(false);
  useEffect(() => {
    const box = place.current;
    if (!boxes || !box || !isInUse) return;
    const leave = boxes.join(box);
    const stopWatching = boxes.last.subscribe(last => setIsLast(last === box));
    return () => {
      stopWatching();
      leave();
      setIsLast(false);
    };
  }, [boxes, isInUse, place]);
  return isLast;
}
