namespace Engine.Audio.Recipes;

/// <summary>A header and the indented lines below it.</summary>
sealed record RecipeBlock(RecipeLine Header, List<RecipeLine> Lines);
