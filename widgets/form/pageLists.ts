import { createContext } from 'react';
import { type FormLists } from './formLists';

/** The lists of the form that a field belongs to. */
export const PageLists = createContext<FormLists | undefined>(undefined);
