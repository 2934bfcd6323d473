// Runs before each unit test file.
