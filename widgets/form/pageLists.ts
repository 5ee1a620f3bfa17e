import { createContext } from 'react';
import { type FormLists } from './formLists';

/** Gives the fields of a form access to the lists that the form has to load. */
export const PageLists = createContext<FormLists | undefined>(undefined);
