import LKStorage from 'src/Common/LKStorage';
import type { WelcomeDataStatus } from '../domain/model';

const keyOf = (sessionVid: number) => `/ChatSession/WelcomeNewUser/${sessionVid}`;

/** Stores which gifts of a conversation the viewer has claimed. */
const WelcomeNewUserStore = {
  loadData: (sessionVid: number) => LKStorage.getObject<WelcomeDataStatus>(keyOf(sessionVid)),
  saveData: (sessionVid: number, map: WelcomeDataStatus) => LKStorage.setObject(keyOf(sessionVid), map),
};

export default WelcomeNewUserStore;
