import { createContext } from 'react';
import { type FormLists } from './formLists';

/** The lists of the form whose page a field stands on. */
export const PageLists = createContext<FormLists | undefined>(undefined);
