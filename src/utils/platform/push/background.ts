import { defineTask } from 'expo-task-manager'

export const backgroundTask = 'push-data'

/**
 * Takes data messages that arrive while the app is not in front, and does nothing with them. The system may
 * read the app for this alone, without its screens: whatever starts the app imports this file.
 */
defineTask(backgroundTask, async () => {})
