/*
 * Picks the model's setting that decides a view's timer; Custom has none.
 */
namespace Kit;

public enum EMainViewType { Window, Widget, Custom }
