import { createContext } from 'react';
import { type FormLists } from './formLists';

/** The lists that the surrounding form has to load, for the fields in it. */
export const PageLists = createContext<FormLists | undefined>(undefined);
