// Writes every number sheet in content/GameData. Afterwards levels.cs renews the boss levels, and the simulation shows what has changed.
using Numbers;

Progress.Write();
Books.Write();
Spells.Write();
Equipment.Write();
Enemies.Write();
FirstRuns.Write();
Challenges.Write();
Fishing.Write();
Pets.Write();
