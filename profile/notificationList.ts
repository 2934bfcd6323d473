/*
 * Registers four screens, two for chats and two for messages and notifications, in one bundle
 * whose name is a shared constant.
 */
import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { moduleName as chatList } from 'src/Profile/Chat/ChatListScreen';
import { moduleName as chatSession } from 'src/Profile/Chat/ChatSessionScreen';
import { moduleName as messageWrapper } from 'src/Profile/MessageWrapper';
import { moduleName as notificationList } from 'src/Profile/NotificationList';

registerBundle(BundleName.notificationList, [messageWrapper, notificationList, chatList, chatSession]);
