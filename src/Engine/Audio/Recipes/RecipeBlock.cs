namespace Engine.Audio.Recipes;

/// A header and the indented lines below it.
sealed record RecipeBlock(RecipeLine Header, List<RecipeLine> Lines);
