import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { SECOND_TAP_MS } from '@/widgets/buttons/SecondTapGuard';

function dialogsInView() {
  let count = 0;
  let lastLeft = 0;
  return {
    enter() {
      count += 1;
      return () => {
        count -= 1;
        lastLeft = Date.now();
      };
    },
    isOneThere: () => count > 0 || Date.now() - lastLeft < SECOND_TAP_MS,
  };
}

const DialogsInView = createContext<ReturnType<typeof dialogsInView> | null>(null);

/** Around all from which dialogs open: they know by it whether they follow one another. */
export function DialogSequence({ children }: { children: ReactNode }) {
  const [inView] = useState(dialogsInView);
  return <DialogsInView value={inView}>{children}</DialogsInView>;
}

/** Lets the dialogs know of one before them, or beneath them. */
export function useNoticeToDialogs(isVisible: boolean) {
  const inView = useContext(DialogsInView);
  useEffect(() => (isVisible ? inView?.enter() : undefined), [inView, isVisible]);
}

/** Whether a dialog came into view while another was there, or right after it. */
export function useFollowsAnother(isVisible: boolean): boolean {
  const inView = useContext(DialogsInView);
  const [opening, setOpening] = useState({ isVisible: false, isFollowing: false });
  if (opening.isVisible !== isVisible) {
    setOpening({ isVisible, isFollowing: isVisible && !!inView?.isOneThere() });
  }
  useNoticeToDialogs(isVisible);
  return opening.isFollowing;
}
